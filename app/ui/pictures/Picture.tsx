import { useQuery } from '@tanstack/react-query';
import { UsersRound } from 'lucide-react';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { canBeDrawn, drawKeptPicture, drawsKeptPictures } from '../../platform/pictures';
import { serverAddress } from '../../runtime/calls/serverCall';
import { questions } from '../../runtime/questions/asking';
import { initialsOf } from '../../runtime/texts/format';
import styles from './Picture.module.css';

/** The Base64 text of a JPEG begins with a slash, like an address. */
const startOfPhotograph = '/9j/';

/**
 * The `src` for a picture: an address on the server, or a data URL for Base64 text. Drawings are recognised by how they begin; for
 * photos, the browser finds out the format itself.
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

/** The picture in its original proportions. If it can't be loaded, `otherwise` is shown until it can. */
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
 * On a weak connection, the phone never counts as offline, so nothing tells the app when to try again. That's why a missing picture
 * is a query: it is repeated every few seconds, and when the user pulls to refresh.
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
  /** An address or Base64 text. If it is empty, the frame stays, so that nothing moves. */
  picture: string;
  /** What it shows, for screen readers; empty if the text beside it says the same. */
  description?: string;
  /** Width to height, as in "16 / 9". */
  ratio: string;
  /** Shown if there is no picture. */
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
  /** The school's badge, in lists with members of several schools. */
  badge?: string;
}

/** A member's picture or, without one, their initials. Put the name beside it. */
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

/** A group's picture. It is square, while people's are round. */
export function GroupPicture({ picture }: { picture: string }) {
  return (
    <span className={styles.group} aria-hidden="true">
      <Picture picture={picture} ratio="1" otherwise={<UsersRound />} />
    </span>
  );
}
