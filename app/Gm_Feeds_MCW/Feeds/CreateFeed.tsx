import { ChevronDown } from 'lucide-react';
import { useEffect, useRef, useState } from 'react';
import { PostCreatePostRequest } from '../../Gm_Feeds_IS/posts';
import { publish } from '../../Gm_Feeds_MCS/changePost';
import type { Person } from '../../Gm_Networking_MCS/people';
import { OwnPortrait } from '../../Gm_Profile_MCW/Profile/OwnPortrait';
import { onCoveredFoot } from '../../platform/keyboard';
import { announce } from '../../runtime/screens/voice';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { FormContent } from '../../ui/forms/FormContent';
import { GrowingText } from '../../ui/forms/GrowingText';
import { useForm } from '../../ui/forms/useForm';
import { Card } from '../../ui/frames/Card';
import styles from './CreateFeed.module.css';
import { type ChosenAudience, PopupBottom, type PopupType, schoolNetwork } from './PopupBottom';
import { PostPictureField } from './PostPictureField';
import { TagConnections } from './TagConnections';

const postTypes: Record<PopupType, string> = { Network: 'To  Network', Group: 'To Group' };

export function CreateFeed({ CreatePostSuccessEvent }: { CreatePostSuccessEvent(): Promise<void> }) {
  const [isChoosing, setIsChoosing] = useState(false);
  const foot = useRef<HTMLDivElement>(null);
  const form = useForm({
    draft: 'post',
    values: { Description: '', Attchmntbase64: '', Filename: '', postType: 'Network' as PopupType, chosen: schoolNetwork, tagged: [] as Person[] },
    send: ({ postType, chosen, tagged, ...post }, { deed }) => publish({ ...post, TaggedMembers: tagged.map(({ UserID }) => UserID) }, chosen.audience, deed),
    sent() {
      void announce('Your post is live');
      return CreatePostSuccessEvent();
    },
  });
  const { Description, Attchmntbase64, Filename, postType, chosen, tagged } = form.values;
  const isChosen = chosen.type === postType;

  // Keeps the bar directly above the keyboard.
  useEffect(
    () =>
      onCoveredFoot((height) => {
        foot.current!.style.bottom = `${height}px`;
      }),
    [],
  );

  function RefreshEvent(next?: ChosenAudience): void {
    setIsChoosing(false);
    if (next) form.change({ chosen: next });
  }

  return (
    <div className={styles.form}>
      <FormContent form={form} choices={['postType', 'chosen']}>
        <Card>
          <div className={styles.audience}>
            <OwnPortrait />
            <span className={styles.choice}>
              <span aria-hidden="true">{postTypes[postType]}</span>
              <select aria-label="Who is it for?" value={postType} onChange={(event) => form.change({ postType: event.target.value as PopupType })}>
                {Object.entries(postTypes).map(([type, label]) => (
                  <option key={type} value={type}>
                    {label}
                  </option>
                ))}
              </select>
              <ChevronDown size={18} aria-hidden="true" />
            </span>
            <button type="button" className={styles.choice} aria-haspopup="dialog" onClick={() => setIsChoosing(true)}>
              <span>{isChosen ? chosen.name : postType === 'Group' ? 'Choose a group' : 'Choose a network'}</span>
              <ChevronDown size={18} aria-hidden="true" />
            </button>
          </div>
          <GrowingText
            className={styles.text}
            aria-label="Your post"
            placeholder="What would you like to share?"
            rows={4}
            maxLength={PostCreatePostRequest.fields.Description.most}
            value={Description}
            onChange={(event) => form.change({ Description: event.target.value })}
          />
          <p className={styles.length}>{Description.length === 1 ? '1 character' : `${Description.length} characters`}</p>
          <PostPictureField picture={Attchmntbase64} FileName={Filename} hold={form.hold} onChange={form.change} />
        </Card>
        {isChosen && <TagConnections audience={chosen.audience} tagged={tagged} onChange={form.change} />}
        <div ref={foot} data-foot className={styles.foot}>
          <ActionButton onClick={form.submit} isBusy={form.isBusy} isDisabled={!Description.trim() || !isChosen}>
            Post
          </ActionButton>
        </div>
      </FormContent>
      {isChoosing && <PopupBottom PopupType={postType} chosen={chosen} RefreshEvent={RefreshEvent} />}
    </div>
  );
}
