import styles from './NothingYet.module.css';

/** Stands in a section that the member has not filled in. The way to do so is beside its title. */
export const NothingYet = () => <p className={styles.empty}>Nothing here yet</p>;
