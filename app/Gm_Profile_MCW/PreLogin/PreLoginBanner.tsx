import { Swiper } from 'antd-mobile';
import { Pause, Play } from 'lucide-react';
import { type ReactNode, useState } from 'react';
import type { LocalImgBanner } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import type { ListState } from '../../runtime/questions/listState';
import { IconButton } from '../../ui/buttons/IconButton';
import { Picture } from '../../ui/pictures/Picture';
import { SchoolScene } from '../../ui/pictures/Scene';
import styles from './PreLoginBanner.module.css';

const ratio = '390 / 320';
const secondsShown = 6;

export function PreLoginBanner({ banners }: { banners: ListState<RowOf<typeof LocalImgBanner>> }) {
  const [isMoving, setIsMoving] = useState(() => !matchMedia('(prefers-reduced-motion: reduce)').matches);
  const [shown, setShown] = useState(0);
  if (banners.is !== 'ready') {
    return (
      <div className={styles.banner} style={{ aspectRatio: ratio }}>
        <Slide picture={<SchoolScene />} title={banners.is === 'loading' ? '' : 'Your school friends are closer than you think'} />
      </div>
    );
  }

  const slides = banners.rows.map(({ Id, Img, Title, Descptn }, index) => (
    <Swiper.Item key={Id}>
      <Slide picture={<Picture picture={Img} ratio={ratio} />} title={Title} description={Descptn} isHidden={index !== shown} />
    </Swiper.Item>
  ));
  const isAlone = slides.length === 1;
  return (
    <div className={styles.banner}>
      <Swiper
        onIndexChange={setShown}
        autoplay={isMoving && !isAlone}
        autoplayInterval={secondsShown * 1000}
        loop={!isAlone}
        indicatorProps={{ color: 'white' }}
      >
        {slides}
      </Swiper>
      {!isAlone && (
        <div className={styles.pause}>
          <IconButton
            Icon={isMoving ? Pause : Play}
            size={18}
            label={isMoving ? 'Pause the pictures' : 'Play the pictures'}
            onClick={() => setIsMoving(!isMoving)}
          />
        </div>
      )}
    </div>
  );
}

interface SlideProps {
  picture: ReactNode;
  title: string;
  description?: string;
  isHidden?: boolean;
}

function Slide({ picture, title, description, isHidden }: SlideProps) {
  return (
    <div className={styles.slide} aria-hidden={isHidden}>
      {picture}
      <div className={styles.texts}>
        {title && <h2>{title}</h2>}
        {description && <p>{description}</p>}
      </div>
    </div>
  );
}
