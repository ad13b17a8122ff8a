import { useState } from 'react';
import { useMember } from '../../Gm_Profile_MCS/member';
import { ChangeProfilePic } from '../../Gm_Profile_MCS/profile';
import { pickFile, scalePicture } from '../../platform/pictures';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Cropper } from '../../ui/Cropper';
import { Portrait } from '../../ui/Picture';
import styles from './AddProfilePic.module.css';

/** While it is being cropped, a photograph is larger than what is sent of it in the end. */
const cropped = { mostBytes: 2 * 1024 * 1024, longestSide: 1600 };

export function AddProfilePic({ UploadSuccessEvent }: { UploadSuccessEvent(): Promise<void> }) {
  const member = useMember();
  const [chosen, setChosen] = useState('');
  const [BinaryDataVar, setBinaryDataVar] = useState('');

  async function choose(): Promise<void> {
    const file = await pickFile();
    if (!file) return;
    const upright = await scalePicture(file.content, cropped.mostBytes, cropped.longestSide).catch(() => '');
    if (upright) setChosen(upright);
    else showFeedback('error', 'We cannot read this picture. Please choose another one.');
  }

  function CropDone(picture: string): void {
    setBinaryDataVar(picture);
    setChosen('');
  }

  async function ProfileSubmit(): Promise<void> {
    const { profileimgID: ImgID, userID } = member!;
    await ChangeProfilePic({ ImgID, UserID: String(userID), Base64: '' }, BinaryDataVar);
    await UploadSuccessEvent();
  }

  return (
    <div className={styles.form}>
      <Portrait picture={BinaryDataVar || (member?.profilepic ?? '')} name={`${member?.fname ?? ''} ${member?.lname ?? ''}`} size={220} />
      {BinaryDataVar && <ActionButton onClick={ProfileSubmit}>Save</ActionButton>}
      <ActionButton look={BinaryDataVar ? 'outline' : 'primary'} onClick={choose}>
        {BinaryDataVar ? 'Choose another picture' : 'Choose a picture'}
      </ActionButton>
      {chosen && <Cropper title="Profile picture" picture={chosen} isRound onDone={CropDone} onCancel={() => setChosen('')} />}
    </div>
  );
}
