import { PreLoginBannerItem, SchoolListItem } from '../Gm_Profile_IS/preLogin';
import { as, boolean, dateTime, type Fields, list, long, lowerFirst, mandatory, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';

// Records for editing content in the back end. The app only reads content, so it uses none of these.

export { PostTokenResponse } from '../Gm_Profile_IS/access';
export { PreLoginBannerItem, SchoolListItem };

const sent = <const Name extends string, F extends Fields>(name: Name, fields: F) => record(name, fields, lowerFirst);

export const Datum = record('Datum', { PreLoginBanner: list(PreLoginBannerItem), SchoolList: list(SchoolListItem) });
export const Result = sent('Result', { ...outcome, Data: Datum, Imageid: long, IschangePwd: boolean });
export const PreContent = sent('PreContent', { Result });

export const POSTPreBanners = sent('POSTPreBanners', { ImgBase64: text, Title: text, Url: text, Description: text, Createdby: long, Platform: text });
export const POSTPreBanner = sent('POSTPreBanner', { Result });
export const EnableDisableBanner = sent('EnableDisableBanner', { BannerID: long, Flag: boolean, UpdatedBy: long, NewsID: long });
export const PostEnableDisableBannerResponse = sent('PostEnableDisableBannerResponse', { Message: text });
export const EnableDisableBanner2 = sent('EnableDisableBanner2', { Result });

export const PostCreateNewsArticleRequest = sent('PostCreateNewsArticleRequest', {
  Title: text,
  Descp: text,
  ImgBase64: text,
  Publisheddate: dateTime,
  Index: long,
  Createdby: long,
  Authorization: as('Authorization', text),
  Newsid: long,
});
export const PostCreateNewsArticleResponse = record('PostCreateNewsArticleResponse', { Result });
export const PostupdateNewArticleRequest = record('PostupdateNewArticleRequest', { UpdatedBy: long, Flag: boolean, BannerID: text, NewsID: text });
export const PostUpdateNewArticleResponse = record('PostUpdateNewArticleResponse', { Result });

export const NewsLetterItem = record('NewsLetterItem', { Newsletterid: long, Title: text, Subject: text, Content: text });
export const Datum2 = record('Datum2', { NewsLetter: list(NewsLetterItem) });
export const Result2 = sent('Result2', { ...outcome, Data: Datum2, IschangePwd: boolean });
export const EnableDisableBanner3 = sent('EnableDisableBanner3', { Result: Result2 });
export const PostCreateNewsLetterRequest = sent('PostCreateNewsLetterRequest', {
  Newsletterid: mandatory(long),
  Title: mandatory(text),
  Subject: mandatory(text),
  Content: mandatory(text),
  ThumbnailBase64: mandatory(text),
  AttachmntBase64: mandatory(text),
  BannerBase64: mandatory(text),
  Createdby: mandatory(long),
  Filename: mandatory(text),
});
