import { SquarePen } from 'lucide-react';
import { Card } from '../ui/frames/Card';
import { LinkRow } from '../ui/lists/LinkRow';

export function NewPost({ NewPostEvent }: { NewPostEvent(): void }) {
  return (
    <Card isPadded={false}>
      <ul>
        <LinkRow Icon={SquarePen} title="New post" detail="Have a look at the form" onClick={NewPostEvent} />
      </ul>
    </Card>
  );
}
