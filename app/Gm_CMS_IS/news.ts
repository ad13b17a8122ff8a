import { boolean, dateTime, list, long, lowerFirst, record, text } from '../runtime/record';
import { outcome } from '../runtime/reply';

export const NewsArticleItem = record('NewsArticleItem', {
  ID: long,
  /** The picture, as Base64 text. */
  IMG: text,
  Title: text,
  Descrp: text,
  PublishedDate: dateTime,
  Index: long,
  ISACTIVE: boolean,
  UpdatedOn: dateTime,
});
export const Datum3 = record('Datum3', { NewsArticle: list(NewsArticleItem) });
export const Result3 = record('Result3', { ...outcome, Data: Datum3, IschangePwd: boolean }, lowerFirst);
export const GetNewsArticleResponse = record('GetNewsArticleResponse', { Result: Result3 }, lowerFirst);
