import { HelpAndSupport } from '../../Gm_CMS_CS/records';
import { CreateHelpNSupport } from '../../Gm_Profile_MCS/messagesToOffice';
import { ValidateTextData } from '../../Gm_Profile_MCS/ValidateTextData';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { digitsOf, emailFault, mobileFault } from '../login/validateRegistration';

const isEmpty = (text: string) => !ValidateTextData(text, 'some text').IsValid;

/** Sends a request for help to the office. `sent` is raised once the server has it. */
export function HelpSupport({ sent }: { sent(): void | Promise<void> }) {
  const form = useForm({
    request: HelpAndSupport,
    draft: 'help',
    values: { FirstName: '', Email: '', PhoneCode: '', Phone: '', Message: '' },
    check: ({ FirstName, Email, PhoneCode, Phone, Message }) => ({
      FirstName: isEmpty(FirstName) ? 'Enter your first name.' : '',
      Email: Email ? emailFault(Email) : 'Enter your e-mail address.',
      PhoneCode: Phone && !/^\+?\d{1,4}$/.test(digitsOf(PhoneCode)) ? 'Enter your country code, such as +44.' : '',
      Phone: Phone && mobileFault(Phone),
      Message: isEmpty(Message) ? 'Tell us how we can help.' : '',
    }),
    send: (typed, { deed }) => CreateHelpNSupport({ ...typed, Email: typed.Email.trim(), Id: 0 }, deed),
    sent,
  });
  return (
    <Form form={form} submit="Send">
      <p>Tell us what's wrong, or what you'd like to know. Someone from our office will get back to you.</p>
      <TextField label="First name" autoComplete="given-name" isTypedOnly {...form.field('FirstName')} />
      <TextField label="E-mail address" type="email" autoComplete="email" isTypedOnly {...form.field('Email')} />
      <TextField label="Country code (optional)" type="tel" autoComplete="tel-country-code" {...form.field('PhoneCode')} />
      <TextField label="Phone number (optional)" type="tel" autoComplete="tel-national" isTypedOnly {...form.field('Phone')} />
      <TextArea label="Your message" rows={6} {...form.field('Message')} />
    </Form>
  );
}
