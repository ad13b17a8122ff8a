import { type ReactNode, useState } from 'react';
import type { UserAwardItem } from '../../Gm_Profile_IS/profile';
import { openLink } from '../../platform/browser';
import { serverAddress } from '../../runtime/calls/serverCall';
import type { Value } from '../../runtime/records/record';
import { inOneLine } from '../../runtime/texts/format';
import { EnlargedPicture } from '../../ui/pictures/EnlargedPicture';
import { AwardTile } from '../../ui/profiles/AwardTile';

interface AchievementTileProps {
  achievement: Pick<Value<typeof UserAwardItem>, 'Title' | 'Issue_by' | 'RecivedDate' | 'Column1' | 'Mimetype'>;
  action?: ReactNode;
}

/** A tap opens the document: pictures in the app, other files in whichever app the phone has for them. */
export function AchievementTile({ achievement: { Title, Issue_by, RecivedDate, Column1, Mimetype }, action }: AchievementTileProps) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  const isPicture = Mimetype.startsWith('image/');
  const ViewOnClick = () => (isPicture ? setIsEnlarged(true) : void openLink(serverAddress(Column1), 'SYSTEM'));
  return (
    <>
      <AwardTile title={Title} detail={inOneLine(Issue_by, RecivedDate.slice(0, 4))} onClick={Column1 ? ViewOnClick : undefined} action={action} />
      {isEnlarged && <EnlargedPicture picture={Column1} onClose={() => setIsEnlarged(false)} />}
    </>
  );
}
