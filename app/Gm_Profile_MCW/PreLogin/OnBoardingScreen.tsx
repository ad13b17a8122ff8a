import { Swiper, type SwiperRef } from 'antd-mobile';
import { useEffect, useRef, useState } from 'react';
import { OnBoardingScreenShown } from '../../Gm_Profile_MCS/preLogin';
import { logError } from '../../runtime/log';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { FriendsScene, HomecomingScene, MentorScene, ReunionScene, SchoolScene } from '../../ui/pictures/Scene';
import styles from './OnBoardingScreen.module.css';

const slides = [
  {
    Scene: SchoolScene,
    title: 'Your school never really ends',
    text: 'Gradum brings the graduates of all our schools together, wherever life has taken them.',
  },
  { Scene: FriendsScene, title: 'Find the friends you lost touch with', text: 'Look them up by name, by school or by year, and pick up where you left off.' },
  { Scene: ReunionScene, title: 'Never miss a reunion', text: 'See which events are coming up, and who from your year will be there.' },
  { Scene: MentorScene, title: 'Learn from those ahead of you', text: 'Ask a mentor who once sat in your classroom, or become one yourself.' },
  { Scene: HomecomingScene, title: 'Your people are waiting', text: 'Have a look around first, and join them whenever you like.' },
];

export function OnBoardingScreen({ SkipOnBoarding }: { SkipOnBoarding(): void | Promise<void> }) {
  const swiper = useRef<SwiperRef>(null);
  const [reached, setReached] = useState<number>();
  const shown = reached ?? 0;
  const heading = useRef<HTMLHeadingElement>(null);
  const isLast = shown === slides.length - 1;

  // On arrival, `useArrival` puts the focus on the heading, as on every screen.
  useEffect(() => {
    if (reached !== undefined) heading.current!.focus({ preventScroll: true });
  }, [reached]);

  async function leave(): Promise<void> {
    // Not awaited: at the first start, the local database may still be loading.
    OnBoardingScreenShown().catch((error) => logError('onboarding', error));
    await SkipOnBoarding();
  }

  return (
    <main className={styles.onBoarding}>
      <Swiper ref={swiper} onIndexChange={setReached} indicator={false}>
        {slides.map(({ Scene, title, text }, index) => (
          <Swiper.Item key={title}>
            <section className={styles.slide} aria-hidden={index !== shown}>
              <Scene />
              <div className={styles.texts}>
                <h1 ref={index === shown ? heading : undefined} tabIndex={-1}>
                  {title}
                </h1>
                <p>{text}</p>
              </div>
            </section>
          </Swiper.Item>
        ))}
      </Swiper>
      <div className={styles.way}>
        <div className={styles.dots} role="img" aria-label={`Slide ${shown + 1} of ${slides.length}`}>
          {slides.map(({ title }, index) => (
            <span key={title} className={index === shown ? styles.current : undefined} />
          ))}
        </div>
        {isLast ? (
          <ActionButton onClick={leave}>Get started</ActionButton>
        ) : (
          <ActionButton onClick={() => swiper.current?.swipeTo(shown + 1)}>Next</ActionButton>
        )}
      </div>
      {!isLast && (
        <div className={styles.skip}>
          <ActionButton look="pill" onClick={leave}>
            Skip
          </ActionButton>
        </div>
      )}
    </main>
  );
}
