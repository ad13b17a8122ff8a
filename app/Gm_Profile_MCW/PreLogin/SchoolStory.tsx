import { Card } from '../../ui/Card';
import { LongText } from '../../ui/LongText';

export const SchoolStory = ({ SchoolDescription }: { SchoolDescription: string }) =>
  SchoolDescription && (
    <Card>
      <LongText name="story" lines={8}>
        {SchoolDescription}
      </LongText>
    </Card>
  );
