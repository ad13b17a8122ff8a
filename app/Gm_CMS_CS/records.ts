import { binary, boolean, dateTime, decimal, integer, long, mandatory, picture, record, text } from '../runtime/records/record';
import { longText } from '../runtime/records/sizes';

const stamped = { CreatedOn: dateTime, UpdatedOn: dateTime, IsActive: boolean };

export const AboutUs = record('AboutUs', { Id: long, Title: text, Content: text, ...stamped });
export const AboutUsImage = record('AboutUsImage', { Id: long, Image: picture });
/** An entry of the about-us page with its picture. */
export const AboutUsAboutUsImage = record('AboutUsAboutUsImage', { AboutUs, AboutUsImage });

export const ContactUs = record('ContactUs', {
  Id: long,
  AddressLine1: text,
  AddressLine2: text,
  Email: text,
  Phone: text,
  City: text,
  Country: text,
  Latitude: decimal,
  Longitude: decimal,
  ...stamped,
});

export const FAQs = record('FAQs', { Id: long, Question: text, Answer: text, Index: long, ...stamped });

export const HelpAndSupport = record('HelpAndSupport', { Id: long, FirstName: text, Email: text, PhoneCode: text, Phone: text, Message: longText });

// Nothing in the app uses the records below.

export const CMS = record('CMS', { Id: mandatory(integer), Label: mandatory(text), Order: mandatory(integer), Is_Active: mandatory(boolean) });
export const NewsLetterUploadImagesData = record('NewsLetterUploadImagesData', { Id: long, Thumbnail: binary, Banner: binary });
