import { ExpertiseListItem } from '../Gm_Mentoring_IS/mentoring';
import { FrndReqsListItem } from '../Gm_Networking_IS/members';
import { LocalMyNetworkSettings } from '../Gm_Profile_MCS/localTables';
import { binary, boolean, integer, record, text, withDefault } from '../runtime/records/record';

// Nothing in the app uses these types. They describe what other callers may pass to single blocks and actions.

export const Select = record('Select', { Code: text, Value: text });
/** One option of a picker. */
export const Options = record('Options', { X_COMBO: Select });
export const InputValidations = record('InputValidations', { Valid: withDefault(boolean, true), ValidMessage: text });

/** Which fields of a registration have errors. */
export const RegistrationValidation = record('RegistrationValidation', {
  isEmail: boolean,
  isFname: boolean,
  isLname: boolean,
  isSchool: boolean,
  isBatch: boolean,
  isDob: boolean,
  isMobcode: boolean,
  isMobno: boolean,
  isRobot: boolean,
});
/** Which kind of achievement the form adds. */
export const ShowPersonalType = record('ShowPersonalType', { isChoose: boolean, isAward: boolean, isCertification: boolean });

const { fields: visibilityChoices } = LocalMyNetworkSettings.row;
export const UserNetworkSettings = record('UserNetworkSettings', visibilityChoices);
export const UserWideNetworkSettings = record('UserWideNetworkSettings', visibilityChoices);

/** A network that a post can go to, with its size as text. */
export const Network = record('Network', { NetworkName: text, NetworkCount: text });
export const SelectGroup = record('SelectGroup', { Title: text, SubTitle: text });

/** A subject that a member can tick. */
export const ExpertiseListItemMentee = record('ExpertiseListItemMentee', { ...ExpertiseListItem.fields, IsChecked: boolean });
/** A document attached to an application. */
export const SelectedFiles = record('SelectedFiles', { File: binary, FileName: text });

const { DOB, Title, ...person } = FrndReqsListItem.fields;
/** A close connection offered in the group form. */
export const FrndReqsListItem_Local = record('FrndReqsListItem_Local', { ...person, IsChecked: boolean });
/** Which tab of the member search is chosen. */
export const SearchTabValidation = record('SearchTabValidation', {
  SchoolTab: boolean,
  AllTab: withDefault(boolean, true),
  NetworkTab: boolean,
  GroupTab: boolean,
  BatchTab: boolean,
  Location: boolean,
});
export const TextTextTextTextBinaryDataRecord = record('TextTextTextTextBinaryDataRecord', {
  Fname: text,
  Lname: text,
  SchoolName: text,
  UserName: text,
  ProfilePic: binary,
});
export const SearchUserDetails = record('SearchUserDetails', { UserDetails: TextTextTextTextBinaryDataRecord });

export const LocalGallery = record('LocalGallery', { Id: integer, Image: binary, Events: integer });
export const LocalEvents = record('LocalEvents', { Id: integer, Label: text, Order: integer, Is_Active: boolean });
export const MediaAndGallery = record('MediaAndGallery', { Id: integer, Image: binary });
