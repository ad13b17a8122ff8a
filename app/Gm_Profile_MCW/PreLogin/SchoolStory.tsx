import { Card } from '../../ui/frames/Card';
import { ShortenedText } from '../../ui/frames/ShortenedText';

export const SchoolStory = ({ SchoolDescription }: { SchoolDescription: string }) =>
  SchoolDescription && (
    <Card>
      <ShortenedText name="story" length={300} more="more" less=" less">
        {SchoolDescription}
      </ShortenedText>
    </Card>
  );
