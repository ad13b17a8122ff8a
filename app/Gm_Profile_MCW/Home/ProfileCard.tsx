import { useEffect, useEffectEvent } from 'react';
import { useNetworkCounts } from '../../Gm_Networking_MCS/networkCounts';
import { LocalProfilePersonalDetails, LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useVerdict } from '../../Gm_Profile_MCS/verdict';
import { useStoredList } from '../../runtime/questions/storedList';
import { classOf, inOneLine } from '../../runtime/texts/format';
import { OwnPortrait } from '../Profile/OwnPortrait';
import { BlockedNotice } from './BlockedNotice';
import styles from './ProfileCard.module.css';

interface ProfileCardProps {
  /** Raised if the profile is incomplete, so that the host can ask the member to complete it. */
  Event(): void;
  NewsLetterEvent(): void;
  ProfileNaviEvent(): void;
  NetworkNaviEvent(): void;
  UserBlockedOkLogout(): Promise<void>;
}

export function ProfileCard({ Event, NewsLetterEvent, ProfileNaviEvent, NetworkNaviEvent, UserBlockedOkLogout }: ProfileCardProps) {
  const member = useMember();
  const profile = useStoredList(LocalProfilePersonalDetails);
  const details = profile.is === 'ready' ? profile.rows[0] : undefined;
  const school = useStoredList(LocalSchools, { where: { Id: member?.SchoolId ?? 0 } });
  const { CloseNetworkCount } = useNetworkCounts() ?? {};
  const verdict = useVerdict(member?.userID ?? 0);

  const raisePrompts = useEffectEvent(() => {
    if (!verdict || verdict.ISUSERBLOCKED) return;
    if (verdict.ISTOCOMP) Event();
    if (verdict.ISTOSUBSCRIBE) NewsLetterEvent();
  });
  useEffect(() => raisePrompts(), [verdict]);

  return (
    <section className={styles.card} aria-label="Your profile">
      <div className={styles.member}>
        <button type="button" className="covering" aria-label="Open your profile" onClick={ProfileNaviEvent} />
        <OwnPortrait size={56} badge={school.is === 'ready' ? school.rows[0]?.BadgeURL : undefined} />
        <div className={styles.names}>
          <h2>{member ? `Hello, ${member.fname}` : ' '}</h2>
          <p>{member ? inOneLine(member.schoolname, classOf(member.batchname)) : ' '}</p>
        </div>
      </div>
      <div className={styles.figures}>
        <button type="button" className={styles.figure} onClick={ProfileNaviEvent}>
          <strong>{details ? `${details.ProfilePercentage}%` : '–'}</strong>
          <span>profile complete</span>
          <span className={styles.bar}>
            <span style={{ width: `${details?.ProfilePercentage ?? 0}%` }} />
          </span>
        </button>
        <button type="button" className={styles.figure} onClick={NetworkNaviEvent}>
          <strong>{CloseNetworkCount ?? '–'}</strong>
          <span>{CloseNetworkCount === 1 ? 'person in your network' : 'people in your network'}</span>
        </button>
      </div>
      {verdict?.ISUSERBLOCKED && <BlockedNotice UserBlockedOkLogout={UserBlockedOkLogout} />}
    </section>
  );
}
