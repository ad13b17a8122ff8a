import { SquarePen } from 'lucide-react';
import { Card } from '../ui/Card';
import { LinkRow } from '../ui/LinkRow';

export function NewPost({ NewPostEvent }: { NewPostEvent(): void }) {
  return (
    <Card isPadded={false}>
      <ul>
        <LinkRow Icon={SquarePen} title="New post" detail="Have a look at the form" onClick={NewPostEvent} />
      </ul>
    </Card>
  );
}
