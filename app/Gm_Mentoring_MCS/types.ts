import * as mentoring from '../Gm_Mentoring_IS/mentoring';
import { held } from '../runtime/records/held';
import { mandatory, record, text } from '../runtime/records/record';

/** A field that accompanies an uploaded file. */
const MultipartNameValuePair = record('MultipartNameValuePair', { Name: mandatory(text), Value: mandatory(text) });

/** The types in which this module holds structures. */
export const types = held({ ...mentoring, MultipartNameValuePair });
