import { Compass, GraduationCap, type LucideIcon, Mail, Route } from 'lucide-react';
import { openLink } from '../platform/browser';
import { ask } from '../runtime/calls/call';
import { type Question, useAnswer } from '../runtime/questions/answer';
import { listIn } from '../runtime/questions/listState';
import type { Value } from '../runtime/records/record';
import { Card } from '../ui/frames/Card';
import { Stack } from '../ui/frames/Stack';
import { LinkRow } from '../ui/lists/LinkRow';
import { ListRow } from '../ui/lists/ListRow';
import { NothingHere } from '../ui/lists/NothingHere';
import { StatedList } from '../ui/lists/StatedList';
import { TextToCome } from '../ui/lists/ToCome';
import { Picture, Portrait } from '../ui/pictures/Picture';
import { MentorScene } from '../ui/pictures/Scene';
import { PicturedCard, ratio } from './PicturedCard';
import brenn from './pictures/brenn.svg';
import campuslink from './pictures/campuslink.svg';
import careers from './pictures/careers.svg';
import collegeroute from './pictures/collegeroute.svg';
import { GetCareersLinks } from './serverActions';

const careersLinks: Question<Value<typeof GetCareersLinks.outputs>> = {
  name: 'careers links',
  kind: GetCareersLinks.outputs,
  ask: () => ask(GetCareersLinks),
};

/** Help with the next step in a career: the careers team's address, and links to three sites. */
export function Career() {
  return (
    <StatedList
      list={listIn(useAnswer(careersLinks), (answer) => (Object.values(answer).some(Boolean) ? [answer] : []))}
      skeleton={<SitesToCome />}
      empty={<NothingHere Scene={MentorScene}>There's no careers service yet. Ask a mentor in the meantime, or someone from your class.</NothingHere>}
    >
      {([{ CareersMailAddress, CampuslinkPageURL, CollegerouteSiteURL, BrennSiteURL } = GetCareersLinks.outputs.make()]) => (
        <Stack>
          <PicturedCard
            picture={careers}
            title="Your next step"
            text="A first job, a change of field or the way back to work: you don't have to figure it out alone."
          >
            {CareersMailAddress && (
              <LinkRow Icon={Mail} title="Write to the careers team" detail={CareersMailAddress} onClick={() => openLink(`mailto:${CareersMailAddress}`)} />
            )}
          </PicturedCard>
          <Site picture={campuslink} Icon={GraduationCap} name="Campuslink" text="Help with studying, on our own pages" address={CampuslinkPageURL} />
          <Site picture={collegeroute} Icon={Route} name="Collegeroute" text="Find a college that suits you" address={CollegerouteSiteURL} />
          <Site picture={brenn} Icon={Compass} name="Brenn" text="Find out where you want to go" address={BrennSiteURL} />
        </Stack>
      )}
    </StatedList>
  );
}

function Site({ picture, Icon, name, text, address }: { picture: string; Icon: LucideIcon; name: string; text: string; address: string }) {
  if (!address) return null;
  return (
    <PicturedCard picture={picture}>
      <LinkRow Icon={Icon} title={name} detail={text} onClick={() => openLink(address)} />
    </PicturedCard>
  );
}

/** Placeholders while the links are loading. */
const SitesToCome = () => (
  <Stack>
    {[1, 2, 3].map((card) => (
      <Card key={card} isPadded={false}>
        <Picture picture="" ratio={ratio} />
        <ul>
          <ListRow picture={<Portrait picture="" name="" />} title={<TextToCome width="45%" />} detail={<TextToCome width="70%" />} />
        </ul>
      </Card>
    ))}
  </Stack>
);
