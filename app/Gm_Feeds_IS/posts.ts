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
  /** By the reader. */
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
  /** The achievement is an award, and no certificate. */
  IsAward: boolean,
  // The document of the one or the other; it need not have one.
  AwardURL: text,
  Mimetype: text,
  CertURL: text,
  CertMimetype: text,
});

/** The reply to every write. */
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
    /** A GIF goes as it is, for it moves. The phone makes all other pictures smaller. */
    Attchmntbase64: mandatory(atMost(2_000_000, binary)),
    Filename: mandatory(text),
    Createdby: mandatory(ofCaller(long)),
    IsMyNetwork: boolean,
    IsGroup: boolean,
    Groupid: long,
    /** Of the two networks the school's, which is the larger one; else the close one. */
    IsSchoolNetwork: boolean,
    /** Close connections who hear of the post. */
    TaggedMembers: atMost(100, list(long)),
  },
  lowerFirst,
);

export const PostReportPostRequest = record(
  'PostReportPostRequest',
  { Postid: long, ReasonDesc: paragraph, ReasonID: long, Reportedby: ofCaller(long) },
  lowerFirst,
);
