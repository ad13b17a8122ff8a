import { Compass } from 'lucide-react';
import { LinkRow } from '../ui/lists/LinkRow';
import { PicturedCard } from './PicturedCard';
import careers from './pictures/careers.svg';

/** A preview of "Careers" for guests. */
export function PreLoginCareer({ PopUpEvent }: { PopUpEvent(): void }) {
  return (
    <PicturedCard
      picture={careers}
      title="Your next step"
      text="A first job, a change of field or the way back to work: you don't have to figure it out alone."
    >
      <LinkRow Icon={Compass} title="See who can help you" detail="Ask people who have been there" onClick={PopUpEvent} />
    </PicturedCard>
  );
}
