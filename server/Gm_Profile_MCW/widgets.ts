import { AddProfilePicWidget_Click, GetSitePropertyInviteDesc, RegistrationWidget_Click } from '../../app/Gm_Profile_MCW/serverActions';
import { answer, answerEverybody } from '../answer';
import { invitation } from '../invitation';

// A tap on the calendar, or on the place for a picture, tells the server nothing that it needs.
answerEverybody(RegistrationWidget_Click, () => ({}));
answer(AddProfilePicWidget_Click, () => ({}));

answer(GetSitePropertyInviteDesc, () => ({ Invitedescp: invitation() }));
