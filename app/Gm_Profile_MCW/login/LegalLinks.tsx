import { openLink } from '../../platform/browser';
import { serverAddress } from '../../runtime/calls/serverCall';
import styles from './LegalLinks.module.css';

const pages = [
  { name: 'Privacy policy', path: '/Gradum_Web/PrivacyPolicy.aspx' },
  { name: 'Terms and conditions', path: '/Gradum_Web/TermsCondition.aspx' },
];

export function LegalLinks() {
  return (
    <ul className={styles.links}>
      {pages.map(({ name, path }) => (
        <li key={path}>
          <button type="button" onClick={() => openLink(serverAddress(path), 'SYSTEM')}>
            {name}
          </button>
        </li>
      ))}
    </ul>
  );
}
