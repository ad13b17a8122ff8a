import { useNetworkCounts } from '../../Gm_Networking_MCS/networkCounts';
import { LocalProfilePersonalDetails, LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useLocalRows } from '../../runtime/questions/queries';
import { classOf, inOneLine } from '../../runtime/texts/format';
import { ProfileHeader } from '../../ui/profiles/ProfileHeader';
import styles from './ProfileViewCard.module.css';
import { useMissingPart } from './useMissingPart';

interface ProfileViewCardProps {
  OnProfilePicEditEvent(): void;
  CloseNetworkNaviEvent(): void;
  MyGroupNaviEvent(): void;
  /** Opens the form for the first missing part of the profile. */
  MissingPartEvent(form: string): void;
}

export function ProfileViewCard({ OnProfilePicEditEvent, CloseNetworkNaviEvent, MyGroupNaviEvent, MissingPartEvent }: ProfileViewCardProps) {
  const member = useMember();
  const details = useLocalRows(LocalProfilePersonalDetails)?.[0];
  const school = useLocalRows(LocalSchools, { where: { Id: member?.SchoolId ?? 0 } })?.[0];
  const { SCHOOLNAME = member?.schoolname, BatchName = member?.batchname } = details ?? {};
  const missing = useMissingPart();

  return (
    <ProfileHeader
      picture={member?.profilepic ?? ''}
      name={details ? `${details.FName} ${details.LName}` : `${member?.fname ?? ''} ${member?.lname ?? ''}`}
      badge={school?.BadgeURL}
      lines={[details?.Title ?? '', inOneLine(SCHOOLNAME, classOf(BatchName))]}
      onEditPicture={OnProfilePicEditEvent}
      figures={[
        { count: useNetworkCounts()?.CloseNetworkCount, label: 'in your network', onClick: CloseNetworkNaviEvent },
        { count: details?.GroupCount, label: details?.GroupCount === 1 ? 'group' : 'groups', onClick: MyGroupNaviEvent },
      ]}
    >
      <div className={styles.completeness}>
        <span>
          <strong>{details ? `${details.ProfilePercentage}%` : '–'}</strong> complete
        </span>
        <span className={styles.bar}>
          <span style={{ width: `${details?.ProfilePercentage ?? 0}%` }} />
        </span>
      </div>
      {missing && (
        <button type="button" className={styles.missing} onClick={() => MissingPartEvent(missing.form)}>
          {missing.request} <strong>Add it</strong>
        </button>
      )}
    </ProfileHeader>
  );
}
