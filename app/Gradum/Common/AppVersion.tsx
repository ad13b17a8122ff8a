import { useQuery } from '@tanstack/react-query';
import { call } from '../../runtime/calls/call';
import { GetAppVersionCopyrights } from '../serverActions';
import styles from './Menu.module.css';

/** Version and copyright come from the server. If it doesn't answer, they are left out. */
export function AppVersion() {
  const { data } = useQuery({ queryKey: ['version and copyright'], queryFn: () => call(GetAppVersionCopyrights), staleTime: Number.POSITIVE_INFINITY });
  return (
    data && (
      <p className={styles.version}>
        Version {data.AppVersion}
        <br />
        {data.CopyRights}
      </p>
    )
  );
}
