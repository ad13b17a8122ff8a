import { Swiper } from 'antd-mobile';
import { Pause, Play } from 'lucide-react';
import { type ReactNode, useState } from 'react';
import type { LocalImgBanner } from '../../Gm_Profile_MCS/localTables';
import type { ListState } from '../../runtime/listState';
import type { RowOf } from '../../runtime/localTable';
import { Picture } from '../../ui/Picture';
import styles from './PreLoginBanner.module.css';
import { SchoolScene } from './Scene';

const ratio = '390 / 320';
const secondsShown = 6;

export function PreLoginBanner({ banners }: { banners: ListState<RowOf<typeof LocalImgBanner>> }) {
  const [isMoving, setIsMoving] = useState(() => !matchMedia('(prefers-reduced-motion: reduce)').matches);
  if (banners.is !== 'ready') {
    return (
      <div className={styles.banner} style={{ aspectRatio: ratio }}>
        <Slide picture={<SchoolScene />} title={banners.is === 'loading' ? '' : 'Your school friends are closer than you think'} />
      </div>
    );
  }

  const slides = banners.rows.map(({ Id, Img, Title, Descptn }) => (
    <Swiper.Item key={Id}>
      <Slide picture={<Picture picture={Img} ratio={ratio} />} title={Title} description={Descptn} />
    </Swiper.Item>
  ));
  const isAlone = slides.length === 1;
  const Icon = isMoving ? Pause : Play;
  return (
    <div className={styles.banner}>
      <Swiper autoplay={isMoving && !isAlone} autoplayInterval={secondsShown * 1000} loop={!isAlone} indicatorProps={{ color: 'white' }}>
        {slides}
      </Swiper>
      {!isAlone && (
        <button
          type="button"
          className={styles.pause}
          onClick={() => setIsMoving(!isMoving)}
          aria-label={isMoving ? 'Pause the pictures' : 'Play the pictures'}
        >
          <Icon size={18} aria-hidden="true" />
        </button>
      )}
    </div>
  );
}

function Slide({ picture, title, description }: { picture: ReactNode; title: string; description?: string }) {
  return (
    <div className={styles.slide}>
      {picture}
      <div className={styles.texts}>
        {title && <h2>{title}</h2>}
        {description && <p>{description}</p>}
      </div>
    </div>
  );
}
