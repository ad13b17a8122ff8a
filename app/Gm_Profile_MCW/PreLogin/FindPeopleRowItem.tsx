import { fullName } from '../../Gm_Networking_MCS/people';
import type { UserDetailItem } from '../../Gm_Profile_IS/profile';
import type { Value } from '../../runtime/records/record';
import { inOneLine } from '../../runtime/texts/format';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { PersonCard } from '../../ui/profiles/PersonCard';

export type Person = Value<typeof UserDetailItem>;

interface FindPeopleRowItemProps {
  PeopleList: Person;
  PeopleConnectEvent(peopleListitem: Person): void;
}

export function FindPeopleRowItem({ PeopleList: person, PeopleConnectEvent }: FindPeopleRowItemProps) {
  const name = fullName(person);
  return (
    <PersonCard
      picture={person.IMAGEBINARY}
      name={name}
      detail={inOneLine(person.SCHOOLNAME, person.BatchName)}
      action={
        <ActionButton look="pill" onClick={() => PeopleConnectEvent(person)} label={`Connect with ${name}`}>
          Connect
        </ActionButton>
      }
    />
  );
}
