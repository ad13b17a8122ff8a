import { Compass } from 'lucide-react';
import { LinkRow } from '../ui/LinkRow';
import { PicturedCard } from './PicturedCard';
import careers from './pictures/careers.svg';

/** What members find under "Careers", for guests. */
export function PreLoginCareer({ PopUpEvent }: { PopUpEvent(): void }) {
  return (
    <PicturedCard
      picture={careers}
      title="Your next step"
      text="Our careers team answers members' questions, and our partners help them choose a college, study well and find out where they want to go."
    >
      <LinkRow Icon={Compass} title="See who can help you" detail="Campuslink, Collegeroute, Brenn and our own team" onClick={PopUpEvent} />
    </PicturedCard>
  );
}
