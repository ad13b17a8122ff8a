import { useState } from 'react';
import { PostCreateMentorReqRequest } from '../../Gm_Mentoring_IS/mentoring';
import { BecomeMentor as apply } from '../../Gm_Mentoring_MCS/application';
import { mentorStatus, subjectsOfMentors } from '../../Gm_Mentoring_MCS/mentoring';
import { useAnswer } from '../../runtime/questions/answer';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import type { ChosenDocument } from '../../ui/forms/readDocument';
import { SearchedSelect } from '../../ui/forms/SearchedSelect';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { Chip } from '../../ui/frames/Chip';
import { NothingHere } from '../../ui/lists/NothingHere';
import { MentorScene } from '../../ui/pictures/Scene';
import styles from './BecomeMentor.module.css';
import { Documents } from './Documents';
import { hasApplied } from './MentorshipDetail';

/** The application to become a mentor. `Event` is called once the server has all of it. */
export function BecomeMentor({ Event }: { Event(): void | Promise<void> }) {
  const [sent, setSent] = useState<number>();
  const status = useAnswer(mentorStatus);
  const known = useAnswer(subjectsOfMentors);
  const options = known.is === 'ready' ? known.answer.map(({ EXPORIGINALNAME }) => ({ Code: EXPORIGINALNAME, Value: EXPORIGINALNAME })) : [];

  const form = useForm({
    draft: 'mentor application',
    request: PostCreateMentorReqRequest,
    values: { Mentorphone: '', Summary: '', subjects: [] as string[], documents: [] as ChosenDocument[] },
    check: ({ Mentorphone, Summary, subjects }) => ({
      subjects: subjects.length ? '' : 'Choose at least one subject.',
      Mentorphone: /\d{4}/.test(Mentorphone.replace(/\D/g, '')) ? '' : 'Enter your mobile number.',
      Summary: Summary.trim() ? '' : 'Write a few words about how you can help.',
    }),
    async send(application, { signal, deed }) {
      setSent(0);
      try {
        await apply(application, { signal, onProgress: setSent }, deed);
      } finally {
        setSent(undefined);
      }
    },
    sent: Event,
  });

  const { subjects, documents } = form.values;

  /** Other documents may have been added while this one was being read. */
  function changeDocument(place: number, chosen: ChosenDocument): void {
    const { documents = [] } = form.draft.now();
    form.change({ documents: documents.toSpliced(place, 1, ...(chosen.FileName ? [chosen] : [])) });
  }

  // The server has an application from an earlier visit. After one from this form, the form stays until `Event` has opened the next screen.
  if (status.is === 'ready' && status.answer.ISPENDING && !form.hasSent) return <NothingHere Scene={MentorScene}>{hasApplied}</NothingHere>;

  return (
    <Form form={form} submit="Apply">
      <p>Tell us what you know about. We read every application, and you'll hear from us as soon as we've decided.</p>
      <MissingLists lists={[known]} />
      <div>
        <SearchedSelect
          label="What can you help with?"
          thing="subject"
          Options={[
            { Code: '', Value: subjects.length ? 'Add another subject' : 'Choose a subject' },
            ...options.filter(({ Code }) => !subjects.includes(Code)),
          ]}
          SelectedCode=""
          error={form.errorOf('subjects')}
          OnItemChange={(subject) => subject && form.change({ subjects: [...subjects, subject] })}
        />
        {subjects.length > 0 && (
          <ul className={styles.subjects} aria-label="Chosen subjects">
            {subjects.map((subject) => (
              <Chip key={subject} label={`Remove ${subject}`} onRemove={() => form.change({ subjects: subjects.filter((one) => one !== subject) })}>
                {subject}
              </Chip>
            ))}
          </ul>
        )}
      </div>
      <TextField label="Mobile number" type="tel" autoComplete="tel" {...form.field('Mentorphone')} />
      <TextArea label="How can you help?" rows={5} {...form.field('Summary')} />
      <Documents documents={documents} sent={sent} hold={form.hold} onChange={changeDocument} />
    </Form>
  );
}
