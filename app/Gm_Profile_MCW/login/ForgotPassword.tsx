import { useState } from 'react';
import { GETOTP } from '../../Gm_Profile_MCS/account';
import { ValidateTextData } from '../../Gm_Profile_MCS/ValidateTextData';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { BottomAlert } from '../Utility/BottomAlert';
import { OTPBlock } from './OTPBlock';

interface ForgotPasswordProps {
  /** Whether a code was sent for that e-mail address. */
  ForgotSubmitEvent(SuccessFlag: boolean, msg: string, txtemailID: string): void | Promise<void>;
  /** The member has typed the right code. */
  OTPEvent(username: string): void | Promise<void>;
}

export function ForgotPassword({ ForgotSubmitEvent, OTPEvent }: ForgotPasswordProps) {
  const [txtemailID, setTxtemailID] = useState('');
  const [fault, setFault] = useState('');
  const [alertMessage, setAlertMessage] = useState<string>();
  /** Each one has a prompt of its own, as the one before may have been closed. */
  const [codesSent, setCodesSent] = useState(0);

  const closeAlert = () => setAlertMessage(undefined);

  async function submit(): Promise<void> {
    closeAlert();
    if (!ValidateTextData(txtemailID, 'e-mail address').IsValid) return setFault('Type the e-mail address that you log in with.');
    const { SuccessFlag, Message } = await GETOTP(txtemailID);
    if (SuccessFlag) setCodesSent(codesSent + 1);
    else setAlertMessage(Message);
    await ForgotSubmitEvent(SuccessFlag, Message, txtemailID);
  }

  async function codeChecked(SuccessFlag: boolean, msg: string): Promise<void> {
    if (SuccessFlag) await OTPEvent(txtemailID);
    else setAlertMessage(msg);
  }

  return (
    <>
      <Form submit="Send me a code" onSubmit={submit}>
        <p>We will e-mail you a code, with which you can choose a new password.</p>
        <TextField
          label="E-mail address"
          type="email"
          autoComplete="username"
          value={txtemailID}
          error={fault}
          onChange={(value) => {
            setTxtemailID(value);
            setFault('');
            closeAlert();
          }}
        />
      </Form>
      {codesSent > 0 && <OTPBlock key={codesSent} txtgradumusername={txtemailID} OTPEvent={codeChecked} AlertCloseEvent={closeAlert} />}
      {alertMessage !== undefined && <BottomAlert msg={alertMessage} CloseEvent={closeAlert} />}
    </>
  );
}
