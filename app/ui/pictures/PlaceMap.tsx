/*
 * Draws a map in a button that opens directions, and falls back to words if the map can't be
 * shown. A query gets the address of the tiles first; only then does an effect load the map code
 * and draw into the `span`. What `drawMap` reports ends up in `state`, which together with the
 * query decides between map and words.
 */
import { useQuery } from '@tanstack/react-query';
import { MapPin } from 'lucide-react';
import { useEffect, useRef, useState } from 'react';
import { openWayTo } from '../../platform/map';
import { serverAddress } from '../../runtime/calls/serverCall';
import { Spinner } from '../buttons/Spinner';
import { busyState, useTap } from '../buttons/useTap';
import styles from './PlaceMap.module.css';

interface PlaceMapProps {
  latitude: number;
  longitude: number;
  /** The name of the place, for screen readers. */
  place: string;
}

async function askForTiles(): Promise<string> {
  const answer = await fetch(serverAddress('/map-tiles'));
  // A refusal becomes an empty text instead of an error, so it is kept like a real answer and
  // shows the words.
  const path = answer.ok ? await answer.text() : '';
  // The server sends only a path. Its origin comes from the address that answered, which after a
  // redirect may differ from the one that was asked.
  return path && new URL(answer.url).origin + path;
}

/** A place on a map. A tap opens directions. Without map tiles, or offline, a text button is shown instead. */
export function PlaceMap({ latitude, longitude, place }: PlaceMapProps) {
  const ref = useRef<HTMLSpanElement>(null);
  const { data: tiles, isError, isPaused } = useQuery({ queryKey: ['map tiles'], queryFn: askForTiles, staleTime: Number.POSITIVE_INFINITY });
  const [state, setState] = useState<'coming' | 'drawn' | 'missing'>('coming');
  const { isBusy, tap } = useTap(() => openWayTo(latitude, longitude));
  // An empty text means there are no tiles, while `undefined` means they are still being fetched.
  // A paused query is waiting for a network.
  const isMissing = state === 'missing' || isError || isPaused || tiles === '';

  useEffect(() => {
    if (!tiles) return;
    let remove: (() => void) | undefined;
    // The import can't be cancelled. If the component leaves before it finishes, `remove` isn't
    // set yet, so this flag has to prevent the drawing.
    let hasLeft = false;
    import('../../platform/tileMap').then(
      ({ drawMap }) => {
        if (hasLeft || !ref.current) return;
        remove = drawMap(ref.current, { latitude, longitude, tiles, pinClass: styles.pin! }, (isThere) => setState(isThere ? 'drawn' : 'missing'));
      },
      () => setState('missing'),
    );
    return () => {
      hasLeft = true;
      remove?.();
    };
  }, [tiles, latitude, longitude]);

  return (
    <button type="button" className={isMissing ? styles.words : styles.map} onClick={tap} aria-label={`Get directions: ${place}`} {...busyState(isBusy)}>
      {isMissing ? (
        <>
          <MapPin size={32} aria-hidden="true" />
          Get directions
        </>
      ) : (
        <span ref={ref} className={styles.tiles} aria-hidden="true" data-state={state} />
      )}
      {isBusy && (
        <span className={styles.busy}>
          <Spinner />
        </span>
      )}
    </button>
  );
}
