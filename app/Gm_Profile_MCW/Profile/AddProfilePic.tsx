import { useMember } from '../../Gm_Profile_MCS/member';
import { ChangeProfilePic } from '../../Gm_Profile_MCS/profile';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { CroppedPicture } from '../../ui/forms/CroppedPicture';
import { FormContent } from '../../ui/forms/FormContent';
import { useForm } from '../../ui/forms/useForm';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './AddProfilePic.module.css';

interface AddProfilePicProps {
  UploadSuccessEvent(): Promise<void>;
  onCancel(): Promise<void>;
}

export function AddProfilePic({ UploadSuccessEvent, onCancel }: AddProfilePicProps) {
  const member = useMember();
  const form = useForm({
    draft: 'profile picture',
    values: { BinaryDataVar: '' },
    send: ({ BinaryDataVar }, { deed }) => ChangeProfilePic({ ImgID: member!.profileimgID, UserID: String(member!.userID), Base64: '' }, BinaryDataVar, deed),
    sent: UploadSuccessEvent,
  });
  const { BinaryDataVar } = form.values;

  function cancel(): Promise<void> {
    form.draft.discard();
    return onCancel();
  }

  return (
    <div className={styles.form}>
      <FormContent form={form}>
        <div className={styles.picture}>
          <Portrait picture={BinaryDataVar || (member?.profilepic ?? '')} name={`${member?.fname ?? ''} ${member?.lname ?? ''}`} size={220} />
        </div>
        <CroppedPicture title="Profile picture" isRound hold={form.hold} onDone={(picture) => form.change({ BinaryDataVar: picture })}>
          {(choose) => (
            // The same button first chooses and then saves, so that it keeps the focus after cropping.
            <>
              <ActionButton onClick={BinaryDataVar ? form.submit : choose} isBusy={form.isBusy}>
                {BinaryDataVar ? 'Save' : 'Choose a picture'}
              </ActionButton>
              {BinaryDataVar && (
                <ActionButton look="outline" onClick={choose}>
                  Choose another picture
                </ActionButton>
              )}
            </>
          )}
        </CroppedPicture>
      </FormContent>
      <ActionButton look="plain" onClick={cancel} isDisabled={form.isBusy}>
        Cancel
      </ActionButton>
    </div>
  );
}
