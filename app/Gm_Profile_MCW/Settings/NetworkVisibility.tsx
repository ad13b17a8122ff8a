import { Award, BriefcaseBusiness, GraduationCap, House, type LucideIcon, Mail, MapPin, Phone, Quote, UserRound } from 'lucide-react';
import type { ReactNode } from 'react';
import type { SettingsListItem } from '../../Gm_Profile_IS/privacy';
import { LocalProfilePersonalDetails } from '../../Gm_Profile_MCS/localTables';
import { showTo, visibility } from '../../Gm_Profile_MCS/privacy';
import type { RowOf } from '../../runtime/database/localTable';
import { useList } from '../../runtime/questions/list';
import { useStoredList } from '../../runtime/questions/storedList';
import type { Value } from '../../runtime/records/record';
import { phoneNumber } from '../../runtime/texts/format';
import { SwitchRow } from '../../ui/forms/SwitchRow';
import { Card } from '../../ui/frames/Card';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import styles from './pages.module.css';

type Choices = Value<typeof SettingsListItem>;
type Choice = Exclude<{ [Name in keyof Choices]: Choices[Name] extends boolean ? Name : never }[keyof Choices], 'Iswidernetwork'>;
type Profile = RowOf<typeof LocalProfilePersonalDetails>;

interface Part {
  choice: Choice;
  title: string;
  Icon: LucideIcon;
  /** What this part contains: a fixed text, or the member's own value. */
  detail: string | ((profile: Profile) => ReactNode);
}

/** Shows just enough of a text to recognise it. */
const Beginning = ({ text }: { text: string }) => (
  <span className={styles.beginning} dir="auto">
    {text}
  </span>
);

const sections: { title: string; parts: Part[] }[] = [
  {
    title: 'Who you are',
    parts: [
      { choice: 'Profilepic', title: 'Profile picture', Icon: UserRound, detail: "If it's off, your initials are shown" },
      { choice: 'Aboutme', title: 'About me', Icon: Quote, detail: ({ AboutMe }) => AboutMe && <Beginning text={AboutMe} /> },
      { choice: 'Currentcountry', title: 'Current country', Icon: MapPin, detail: ({ CountryName }) => CountryName },
    ],
  },
  {
    title: 'What you do',
    parts: [
      { choice: 'Jobtitle', title: 'Job title', Icon: BriefcaseBusiness, detail: ({ Title }) => Title },
      { choice: 'Profileinfo', title: 'Profile information', Icon: GraduationCap, detail: 'School, studies and jobs' },
      { choice: 'Acheivements', title: 'Achievements', Icon: Award, detail: 'Awards and certificates' },
    ],
  },
  {
    title: 'How to reach you',
    parts: [
      {
        choice: 'EmailID',
        title: 'E-mail address',
        Icon: Mail,
        detail: ({ IsComSecEmail, SecEmail, PrimaryEmail }) => (IsComSecEmail ? SecEmail : PrimaryEmail),
      },
      { choice: 'Mobilenumber', title: 'Mobile number', Icon: Phone, detail: ({ ISDCode, MobNo }) => phoneNumber(ISDCode, MobNo) },
      { choice: 'Address', title: 'Home address', Icon: House, detail: 'Street and house number' },
    ],
  },
];

interface NetworkVisibilityProps {
  Iswidernetwork: boolean;
  /** Says who the settings apply to. */
  introduction: string;
}

/** Lets the member choose what one audience sees of their profile. */
export function NetworkVisibility({ Iswidernetwork, introduction }: NetworkVisibilityProps) {
  const list = useList(visibility);
  const profiles = useStoredList(LocalProfilePersonalDetails);
  const profile = profiles.is === 'ready' ? profiles.rows[0] : undefined;
  const detailOf = ({ detail }: Part) => (typeof detail === 'string' ? detail : profile && (detail(profile) || 'Not in your profile yet'));

  return (
    <>
      <p className={styles.introduction}>{introduction}</p>
      <StatedList list={list} empty="" skeleton={<ListToCome isBare />}>
        {(rows) => {
          const choices = rows.find((row) => row.Iswidernetwork === Iswidernetwork)!;
          return sections.map(({ title, parts }) => (
            <section key={title} aria-label={title}>
              <SectionHeader title={title} />
              <Card isPadded={false}>
                <ul>
                  {parts.map((part) => (
                    <SwitchRow
                      key={part.choice}
                      Icon={part.Icon}
                      title={part.title}
                      detail={detailOf(part)}
                      isOn={choices[part.choice]}
                      onChange={(isShown) => showTo(choices, { [part.choice]: isShown })}
                    />
                  ))}
                </ul>
              </Card>
            </section>
          ));
        }}
      </StatedList>
    </>
  );
}
