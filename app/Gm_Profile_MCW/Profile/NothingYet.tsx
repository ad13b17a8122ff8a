import styles from './NothingYet.module.css';

/** Shown in an empty section of the profile. The button to fill it in is beside the section's title. */
export const NothingYet = () => <p className={styles.empty}>Nothing here yet</p>;
