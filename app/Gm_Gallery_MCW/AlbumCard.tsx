import type { Album } from '../Gm_Gallery_MCS/GetGallery';
import { inOneLine, readableDate } from '../runtime/texts/format';
import { Card } from '../ui/frames/Card';
import { Stack } from '../ui/frames/Stack';
import { TextToCome } from '../ui/lists/ToCome';
import { Picture } from '../ui/pictures/Picture';
import styles from './AlbumCard.module.css';

const tiles = 3;
const ratio = '105 / 100';

interface AlbumCardProps {
  album: Album;
  /** A tap on a picture. The first one has the number 0. */
  pictureOnClick(RowNo: number): void;
}

export function AlbumCard({ album: { Eventname, Startdate, Enddate, Venue, Files }, pictureOnClick }: AlbumCardProps) {
  const days = [Startdate, Enddate].filter(Boolean).map(readableDate).join(' – ');
  const more = Files.length - tiles;
  return (
    <Card>
      <h2 className={styles.name} dir="auto">
        {Eventname}
      </h2>
      <p className={styles.detail}>{inOneLine(days, Venue)}</p>
      <ul className={styles.tiles}>
        {Files.slice(0, tiles).map(({ Fileurl }, RowNo) => {
          const isLast = RowNo === tiles - 1 && more > 0;
          return (
            <li key={Fileurl}>
              <button
                type="button"
                className={styles.tile}
                onClick={() => pictureOnClick(RowNo)}
                aria-label={`${isLast ? `+${more}, ` : ''}Picture ${RowNo + 1} of ${Files.length}: ${Eventname}`}
              >
                <span aria-hidden="true">
                  <Picture picture={Fileurl} ratio={ratio} />
                </span>
                {isLast && <span className={styles.more}>+{more}</span>}
              </button>
            </li>
          );
        })}
      </ul>
    </Card>
  );
}

/** Placeholders while the albums are loading. */
export const AlbumsToCome = () => (
  <Stack>
    {[1, 2, 3].map((card) => (
      <Card key={card}>
        <div className={styles.name}>
          <TextToCome width="70%" />
        </div>
        <div className={styles.detail}>
          <TextToCome width="45%" />
        </div>
        <div className={styles.tiles}>
          {[1, 2, 3].map((tile) => (
            <span key={tile} className={styles.tile}>
              <Picture picture="" ratio={ratio} />
            </span>
          ))}
        </div>
      </Card>
    ))}
  </Stack>
);
