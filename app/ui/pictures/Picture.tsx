import { useQuery } from '@tanstack/react-query';
import { UsersRound } from 'lucide-react';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { canBeDrawn, drawKeptPicture, drawsKeptPictures } from '../../platform/pictures';
import { serverAddress } from '../../runtime/calls/serverCall';
import { questions } from '../../runtime/questions/asking';
import { initialsOf } from '../../runtime/texts/format';
import styles from './Picture.module.css';

const startOfPhotograph = '/9j/';

/**
 * Where the browser finds a picture: one of the server's by its address, one just chosen in its own Base64 text.
 * Drawings say what they are in their first letters; for photographs the browser looks for itself.
 */
export function pictureAddress(picture: string): string {
  if (/^(https?|data|blob):/.test(picture)) return picture;
  if (picture.startsWith('/') && !picture.startsWith(startOfPhotograph)) return serverAddress(picture);
  const type = /^(PHN2Zy|PD94bW)/.test(picture) ? 'image/svg+xml' : 'image/jpeg';
  return `data:${type};base64,${picture}`;
}

interface DrawnPictureProps {
  picture: string;
  description?: string;
  otherwise?: ReactNode;
  ref?: Ref<HTMLImageElement>;
}

/** The picture in its own shape. One that does not get through counts as none until it does. */
export function DrawnPicture({ picture, description = '', otherwise, ref }: DrawnPictureProps) {
  const [broken, setBroken] = useState('');
  if (!picture) return otherwise;
  const drawn = <Drawn ref={ref} picture={picture} description={description} onError={() => setBroken(picture)} />;
  if (picture !== broken) return drawn;
  return (
    <OnceLoaded picture={picture} until={otherwise}>
      {drawn}
    </OnceLoaded>
  );
}

const isKept = (picture: string) => drawsKeptPictures && picture.startsWith('/pictures/');

function Drawn({
  picture,
  description,
  ref,
  onError,
}: Required<Pick<DrawnPictureProps, 'picture' | 'description'>> & { ref?: Ref<HTMLImageElement>; onError(): void }) {
  const image = useRef<HTMLImageElement>(null);
  useImperativeHandle(ref, () => image.current!);
  useEffect(() => (isKept(picture) ? drawKeptPicture(image.current!, serverAddress(picture)) : undefined), [picture]);
  return (
    <img
      ref={image}
      src={isKept(picture) ? undefined : pictureAddress(picture)}
      alt={description}
      loading="lazy"
      decoding="async"
      draggable={false}
      onError={onError}
    />
  );
}

const secondsBetweenTries = 10;

/**
 * On a weak line, the phone notices no change of its network. So a lost picture is a question like all others, which is asked
 * again by itself and when somebody pulls at the screen.
 */
function OnceLoaded({ picture, until, children }: { picture: string; until: ReactNode; children: ReactNode }) {
  const { data: isLoaded } = useQuery({
    queryKey: [questions, 'picture', picture],
    queryFn: () => canBeDrawn(pictureAddress(picture), isKept(picture)),
    gcTime: 0,
    refetchInterval: ({ state }) => !state.data && secondsBetweenTries * 1000,
  });
  return isLoaded ? children : until;
}

interface PictureProps {
  /** An address or Base64 text; without either the frame stays, so that nothing moves. */
  picture: string;
  /** What it shows, for those who do not see it; empty where the text beside it says the same. */
  description?: string;
  /** Width to height, as in "16 / 9". */
  ratio: string;
  /** Stands in for a picture that is missing. */
  otherwise?: ReactNode;
}

export function Picture({ picture, description, ratio, otherwise }: PictureProps) {
  return (
    <span className={styles.frame} style={{ aspectRatio: ratio }}>
      <DrawnPicture picture={picture} description={description} otherwise={otherwise} />
    </span>
  );
}

interface PortraitProps {
  picture: string;
  name: string;
  size?: number;
  /** The school's, where members of several schools meet. */
  badge?: string;
}

/** A member's picture, or the first letters of the name. The name itself stands beside it. */
export function Portrait({ picture, name, size = 44, badge = '' }: PortraitProps) {
  return (
    <span className={styles.portrait} style={{ width: size, height: size, fontSize: size * 0.34 }} aria-hidden="true">
      <span className={styles.frame}>
        <DrawnPicture picture={picture} otherwise={initialsOf(name)} />
      </span>
      <span className={styles.badge}>
        <DrawnPicture picture={badge} />
      </span>
    </span>
  );
}

/** A group's picture: groups are square where people are round. */
export function GroupPicture({ picture }: { picture: string }) {
  return (
    <span className={styles.group} aria-hidden="true">
      <Picture picture={picture} ratio="1" otherwise={<UsersRound />} />
    </span>
  );
}
