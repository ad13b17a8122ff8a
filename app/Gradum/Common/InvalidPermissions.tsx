import { Lock } from 'lucide-react';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { openScreen } from '../screens';
import styles from './ErrorPage.module.css';
import { Layout } from './Layout';

export function InvalidPermissions() {
  return (
    <Layout Title="Members only">
      <div className={styles.page}>
        <Lock size={40} aria-hidden="true" />
        <p>This page is for members. Log in to see it.</p>
        <ActionButton onClick={() => openScreen('Login')}>Log in</ActionButton>
      </div>
    </Layout>
  );
}
