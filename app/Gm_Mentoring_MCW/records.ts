import { ExpertiseListItem } from '../Gm_Mentoring_IS/mentoring';
import { binary, boolean, record, text } from '../runtime/records/record';

/** A subject that a member can tick. */
export const ExpertiseListItemMentee = record('ExpertiseListItemMentee', { ...ExpertiseListItem.fields, IsChecked: boolean });

/** A document of an application. */
export const SelectedFiles = record('SelectedFiles', { File: binary, FileName: text });
