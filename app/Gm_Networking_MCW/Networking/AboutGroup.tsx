import type { Group } from '../../Gm_Networking_MCS/groups';
import styles from './AboutGroup.module.css';

/** The description, line by line as it was written. */
export function AboutGroup({ group: { AboutGroup: description } }: { group: Group }) {
  return description && <p className={styles.description}>{description}</p>;
}
