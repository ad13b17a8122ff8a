import type { ProfilePart } from '../../Gm_Profile_IS/profile';
import { LocalProfilePersonalDetails } from '../../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../../runtime/questions/queries';

interface MissingPart {
  /** Asks for the missing part, and says why it helps. */
  request: string;
  /** The number of the form to open. */
  form: string;
}

const parts: Record<Exclude<ProfilePart, ''>, [name: string, form: string]> = {
  picture: ['a picture of yourself', '5'],
  title: ['what you do', '1'],
  about: ['a few words about yourself', '1'],
  school: ['your school', '2'],
  status: ['your employment status', '6'],
  studies: ['what you studied', '2'],
  country: ['where you live', '1'],
  mobile: ['your mobile number', '1'],
  gender: ['your gender', '1'],
  address: ['your address', '4'],
  job: ['a job', '3'],
  achievement: ['an award or a certificate', '7'],
};

/** What the member could add to the profile next; `undefined` if it is complete. */
export function useMissingPart(): MissingPart | undefined {
  const { MissingPart = '', ProfilePercentage = 0 } = useLocalRows(LocalProfilePersonalDetails)?.[0] ?? {};
  if (!MissingPart) return undefined;
  const [name, form] = parts[MissingPart];
  const effect =
    ProfilePercentage >= 90
      ? 'Then your profile will be complete.'
      : ProfilePercentage >= 70
        ? "Then you'll be nearly there."
        : 'It helps school friends find you.';
  return { request: `Add ${name}. ${effect}`, form };
}
