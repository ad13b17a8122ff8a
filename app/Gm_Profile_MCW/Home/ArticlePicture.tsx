import { Picture } from '../../ui/pictures/Picture';
import { FriendsScene, HomecomingScene, MentorScene, ReunionScene, SchoolScene } from '../../ui/pictures/Scene';

const scenes = [SchoolScene, FriendsScene, ReunionScene, MentorScene, HomecomingScene];

interface ArticlePictureProps {
  Id: number;
  NewsImg: string;
}

/** An article without a picture gets a drawing. Neighbouring articles get different ones. */
export function ArticlePicture({ Id, NewsImg }: ArticlePictureProps) {
  const Scene = scenes[Id % scenes.length]!;
  return <Picture picture={NewsImg} ratio="2 / 1" otherwise={Id > 0 && <Scene />} />;
}
