import { boolean, dateTime, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';

export const NewsArticleItem = record('NewsArticleItem', {
  ID: long,
  IMG: picture,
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
