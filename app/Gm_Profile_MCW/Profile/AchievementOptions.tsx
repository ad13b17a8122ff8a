import { Pencil, Send, Trash2 } from 'lucide-react';
import { useState } from 'react';
import type { UserAwardItem } from '../../Gm_Profile_IS/profile';
import { PostShareAchievementRequest } from '../../Gm_Profile_IS/profileRequests';
import { DeleteAwardCertficate, ShareAchievement } from '../../Gm_Profile_MCS/profile';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import type { Value } from '../../runtime/records/record';
import { showFeedback } from '../../runtime/screens/feedback';
import { Form } from '../../ui/forms/Form';
import { OptionRow } from '../../ui/forms/OptionRow';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';

interface AchievementOptionsProps {
  achievement: Value<typeof UserAwardItem>;
  IsAward: boolean;
  EditEvent?(): void;
  DeleteEvent(): void;
  onClose(): void;
}

/** Options for one of the member's own achievements. */
export function AchievementOptions({ achievement, IsAward, EditEvent, DeleteEvent, onClose }: AchievementOptionsProps) {
  const [next, setNext] = useState<'share' | 'delete'>();
  const { Id, Title } = achievement;

  async function DeleteOnClick(): Promise<void> {
    await closingIfLate(DeleteAwardCertficate(IsAward, Id), onClose);
    DeleteEvent();
    onClose();
    showFeedback('success', 'Deleted successfully');
  }

  if (next === 'share') return <ShareSheet achievement={achievement} IsAward={IsAward} onClose={onClose} />;
  if (next === 'delete') {
    return (
      <ConfirmDialog
        title={`Delete ${Title}?`}
        text="We'll take it off your profile, along with its document."
        confirm="Delete"
        onConfirm={DeleteOnClick}
        onClose={onClose}
      />
    );
  }
  return (
    <BottomSheet title={Title} onClose={onClose}>
      <ul>
        <OptionRow Icon={Send} onClick={() => setNext('share')}>
          Share
        </OptionRow>
        {EditEvent && (
          <OptionRow Icon={Pencil} onClick={EditEvent}>
            Edit
          </OptionRow>
        )}
        <OptionRow Icon={Trash2} isQuiet onClick={() => setNext('delete')}>
          Delete
        </OptionRow>
      </ul>
    </BottomSheet>
  );
}

function ShareSheet({ achievement, IsAward, onClose }: Pick<AchievementOptionsProps, 'achievement' | 'IsAward' | 'onClose'>) {
  const { Id: AchievementID, UserID, Title } = achievement;
  const form = useForm({
    request: PostShareAchievementRequest,
    draft: `words about ${IsAward ? 'award' : 'certificate'} ${AchievementID}`,
    values: { Description: '' },
    send: ({ Description }, { deed }) => ShareAchievement({ UserID, AchievementID, IsAward, Description }, deed),
    sent() {
      onClose();
      showFeedback('success', 'Your network can see it now.');
    },
  });
  return (
    <BottomSheet title={`Share ${Title}`} onClose={onClose}>
      <Form form={form} submit="Share">
        <TextArea label="A few words about it (optional)" rows={4} {...form.field('Description')} />
      </Form>
    </BottomSheet>
  );
}
