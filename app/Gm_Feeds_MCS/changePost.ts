import { PostsListItem } from '../Gm_Feeds_IS/posts';
import { changeRows } from '../runtime/changeRows';
import { CreatePostComment, DeleteMyComment } from './comments';
import { CreatePostLike, DeleteMyPost, type Post, ReportPost } from './posts';

/** Every list shows at once what a tap does, and the former state when the server refuses. */
const change = ({ POSTID }: Post, changed: Partial<Post> | undefined, write: (postId: number) => Promise<void>) =>
  changeRows(
    PostsListItem,
    (post) => (post.POSTID === POSTID ? changed && { ...post, ...changed } : post),
    () => write(POSTID),
  );

/** Likes the post, or takes the like back. */
export function toggleLike(post: Post): Promise<void> {
  const IsLiked = !post.IsLiked;
  return change(post, { IsLiked, LikeCount: post.LikeCount + (IsLiked ? 1 : -1) }, (id) => CreatePostLike(id, IsLiked));
}

export const comment = (post: Post, text: string) => change(post, { CommentCount: post.CommentCount + 1 }, (id) => CreatePostComment(id, text));
export const deleteComment = (post: Post, commentId: number) => change(post, { CommentCount: post.CommentCount - 1 }, () => DeleteMyComment(commentId));

export const deletePost = (post: Post) => change(post, undefined, DeleteMyPost);
/** Whoever reports a post does not see it again. */
export const reportPost = (post: Post, report: Parameters<typeof ReportPost>[1]) => change(post, undefined, (id) => ReportPost(id, report));
