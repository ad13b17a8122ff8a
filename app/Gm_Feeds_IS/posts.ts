import { ofCaller } from '../runtime/records/known';
import { binary, boolean, dateTime, list, long, lowerFirst, mandatory, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { atMost, longText, paragraph } from '../runtime/records/sizes';
import { author } from './author';

const post = {
  POSTID: long,
  ...author,
  Content: text,
  CreatedOn: dateTime,
  /** The address of the post's picture, or the empty text. */
  ContentURL: picture,
  /** Whether the reader likes it. */
  IsLiked: boolean,
  LikeCount: long,
  CommentCount: long,
};

export const GroupPostsListItem = record('GroupPostsListItem', post);

export const PostsListItem = record('PostsListItem', {
  ...post,
  /** The title of the achievement that the post shares, or the empty text. */
  Achievement: text,
  IssuedBy: text,
  /** True for an award, false for a certificate. */
  IsAward: boolean,
  // The award's or the certificate's document, if there is one.
  AwardURL: text,
  Mimetype: text,
  CertURL: text,
  CertMimetype: text,
});

/** The reply to every change, among others. */
export const Datum = record('Datum', { PostsList: list(PostsListItem) });
export const Result = record('Result', { ...outcome, Data: Datum, Unreadcount: long }, lowerFirst);
export const CreatePost = record('CreatePost', { Result }, lowerFirst);

export const Datum5 = record('Datum5', { PostsList: list(PostsListItem) });
export const Result5 = record('Result5', { ...outcome, Data: Datum5 }, lowerFirst);
export const CreatePost2 = record('CreatePost2', { Result: Result5 }, lowerFirst);

export const Datum4 = record('Datum4', { GroupPostsList: list(GroupPostsListItem) });
export const Result4 = record('Result4', { ...outcome, Data: Datum4 }, lowerFirst);
export const GetGroupPostsResponse = record('GetGroupPostsResponse', { Result: Result4 }, lowerFirst);

export const PostCreatePostRequest = record(
  'PostCreatePostRequest',
  {
    Postid: mandatory(long),
    Description: mandatory(longText),
    /** GIFs are sent unchanged, to keep the animation. The phone scales down all other pictures. */
    Attchmntbase64: mandatory(atMost(2_000_000, binary)),
    Filename: mandatory(text),
    Createdby: mandatory(ofCaller(long)),
    IsMyNetwork: boolean,
    IsGroup: boolean,
    Groupid: long,
    /** True for the school network, which is the larger one; false for the close network. */
    IsSchoolNetwork: boolean,
    /** Close connections who are tagged, and get a notification. */
    TaggedMembers: atMost(100, list(long)),
  },
  lowerFirst,
);

export const PostReportPostRequest = record(
  'PostReportPostRequest',
  { Postid: long, ReasonDesc: paragraph, ReasonID: long, Reportedby: ofCaller(long) },
  lowerFirst,
);
