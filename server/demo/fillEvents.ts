/*
 * Adds the events relative to today, then their registrations, which need the id of the event.
 */
import { clockIn } from '../../app/runtime/texts/timeZones';
import { addEvent } from '../community/events';
import { run } from '../database';
import { storePicture } from '../files/pictures';
import { events } from './content/events';
import { daysAgo } from './dates';
import { type Member, miraId } from './members';
import { randomFrom } from './random';
import { drawScene } from './scene';

const hour = 60 * 60 * 1000;
const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

export function fillEvents(members: Member[]): void {
  for (const [place, event] of events.entries()) {
    // The "Z" lets the UTC methods calculate with the event's local clock time, so no time zone
    // shifts it.
    const day = new Date(`${clockIn(event.timeZone).slice(0, 10)}T${event.start}Z`);
    day.setUTCDate(day.getUTCDate() + event.inDays);
    // Moves forward to the wanted weekday, by 0 to 6 days: from Friday to Monday it is (1 - 5 + 7)
    // % 7 = 3.
    day.setUTCDate(day.getUTCDate() + ((weekdays.indexOf(event.weekday) - day.getUTCDay() + 7) % 7));
    const clockAfter = (hours: number) => new Date(day.getTime() + hours * hour).toISOString().slice(0, 19).replace('T', ' ');
    const [Latitude, Longitude] = event.position ?? [0, 0];

    const id = addEvent({
      Name: event.name,
      About: event.about.join('\n\n'),
      PictureID: storePicture(drawScene(event.subject, event.colours, place + 70)),
      TimeZone: event.timeZone,
      Start: clockAfter(0),
      End: event.hours ? clockAfter(event.hours) : '',
      RegisterUntil: event.deadlineDays ? `${clockAfter(-24 * event.deadlineDays).slice(0, 10)} 23:59:59` : '',
      Location: event.location,
      Latitude,
      Longitude,
      Places: event.places ?? 0,
    });

    const random = randomFrom(place);
    // Member ids are the index plus one. Mira is left out here, as the event itself says whether
    // she takes part.
    const others = random.shuffled([...members.keys()]).filter((index) => index + 1 !== miraId);
    const registered = others.slice(0, event.registered).map((index) => index + 1);
    if (event.mira === 'registered') registered.push(miraId);
    if (event.mira === 'saved') run`INSERT INTO Attendance (EventID, MemberID, IsSaved) VALUES (${id}, ${miraId}, 1)`;
    // For an event in 10 days this gives yesterday; for one 30 days ago it gives 32, so that
    // nobody registers after the start.
    run`
      INSERT INTO Attendance (EventID, MemberID, IsRegistered, RegisteredOn, Name, Email)
      SELECT ${id}, ID, 1, ${daysAgo(Math.max(1, 2 - event.inDays))}, FName || ' ' || LName, UserName FROM Member
      WHERE ID IN (SELECT value FROM json_each(${JSON.stringify(registered)}))`;
  }
}
