import { momentOf } from '../../app/runtime/texts/timeZones';
import { addEvent, cancelEvent, changeEvent, deleteEvent, type Plan, planOf } from '../community/events';
import { all, one } from '../database';
import { Mistake } from '../mistakes';
import { settings } from '../settings';
import type { Command } from './command';
import { type Details, field, namesOf, none, openField, position, shownDetails, textIn, withDetail } from './details';
import { addPicture, readText } from './files';
import type { Row, Text } from './text';

const { timeZone: ownZone } = settings;

const details: Details<Plan> = {
  name: field('Name'),
  start: field('Start', timeIn),
  end: openField('End', timeIn),
  'time-zone': field('TimeZone', zoneIn),
  place: field('Location'),
  position,
  places: openField('Places', placesIn, 0),
  // A deadline without a time is at the end of the day.
  deadline: openField('RegisterUntil', (value) => timeIn(/^\S{10}$/.test(value) ? `${value} 23:59` : value)),
  picture: { read: async (file) => ({ PictureID: file === none ? 0 : await addPicture(file) }), show: ({ PictureID }) => (PictureID ? 'yes' : none) },
  text: field('About', readText),
};

export const eventCommands: Record<string, Command> = {
  events: {
    parameters: ['[id]'],
    does: 'lists every event with its id, the latest first, or the details of one',
    run: (id) => (id ? shown(id) : all<{ ID: number }>`SELECT ID FROM Event ORDER BY StartsOn DESC, ID DESC`.map(({ ID }) => summaryOf(String(ID)))),
  },
  'events add': {
    parameters: ['<name>', '<text file>', '<start>', '<place>', '[picture file]'],
    does: `publishes an event that starts at a time such as "2027-06-12 18:30", as clocks show it in ${ownZone}`,
    async run(name = '', textFile = '', start = '', place = '', pictureFile = '') {
      const plan = { Name: textIn(name), About: readText(textFile), Start: timeIn(start), End: '', TimeZone: ownZone, Location: textIn(place) };
      if (momentOf(plan.Start, ownZone) < new Date()) throw new Mistake(`${start} is in the past.`);
      const PictureID = await addPicture(pictureFile);
      return [summaryOf(String(addEvent({ ...plan, PictureID, RegisterUntil: '', Latitude: 0, Longitude: 0, Places: 0 })))];
    },
  },
  'events set': {
    parameters: ['<id>', '<detail>', '<value>'],
    does: `changes its ${namesOf(details)}, and notifies everyone who has registered of a new time or place`,
    run: (id = '', detail = '', value = '') => changeDetail(id, detail, value),
  },
  'events cancel': {
    parameters: ['<id>'],
    does: 'cancels an event, and notifies everyone who has registered',
    run(id = '') {
      planned(id);
      cancelEvent(Number(id));
      return [summaryOf(id)];
    },
  },
  'events delete': {
    parameters: ['<id>'],
    does: 'deletes an event that nobody has registered for',
    run(id = '') {
      const { Name } = planned(id);
      if (!deleteEvent(Number(id))) throw new Mistake(`Members have registered for ${Name}. Cancel it instead: that notifies them.`);
      return { text: `${Name} is deleted.` };
    },
  },
  'events registered': {
    parameters: ['<id>'],
    does: 'lists who has registered for an event',
    run(id = '') {
      planned(id);
      return all`
        SELECT RegisteredOn AS "Registered (UTC)", Name, Email AS "E-mail address", Mobile AS Telephone
        FROM Attendance WHERE EventID = ${id} AND IsRegistered ORDER BY RegisteredOn, Name`;
    },
  },
};

function planned(id: string): Plan {
  const plan = planOf(Number(id));
  if (!plan) throw new Mistake(`There is no event ${id}. The command "events" lists them.`);
  return plan;
}

function summaryOf(ID: string): Row {
  const { Name, Start, TimeZone, Location } = planned(ID);
  const { Registrations, State } = one<{ Registrations: number; State: string }>`
    SELECT Registrations, iif(IsCancelled, 'cancelled', '') AS State FROM Event WHERE ID = ${ID}`!;
  return { ID, Start, 'Time zone': TimeZone, Name, Place: Location, Registered: Registrations, State };
}

const shown = (id: string) => shownDetails(planned(id), details);

async function changeDetail(id: string, detail: string, value: string): Promise<Text> {
  const former = planned(id);
  const plan = await withDetail(former, details, detail, value);
  if (detail === 'start') plan.End = endOfMoved(former, plan.Start);
  if (plan.End && plan.End <= plan.Start) throw new Mistake(`The event would end at ${plan.End}, before it starts at ${plan.Start}.`);
  changeEvent(Number(id), plan);
  return shown(id);
}

/** When an event is moved, it keeps its duration. */
function endOfMoved({ Start, End }: Plan, start: string): string {
  const at = (clock: string) => Date.parse(`${clock.replace(' ', 'T')}Z`);
  return End && new Date(at(End) + at(start) - at(Start)).toISOString().slice(0, 19).replace('T', ' ');
}

function timeIn(value: string): string {
  const time = `${value.replace('T', ' ')}:00`;
  const isTime = /^\d{4}-\d\d-\d\d \d\d:\d\d:00$/.test(time) && new Date(`${time.replace(' ', 'T')}Z`).toJSON()?.startsWith(value.slice(0, 10));
  if (!isTime) throw new Mistake(`${value} isn't a date and time. Write it like "2027-06-12 18:30".`);
  return time;
}

function zoneIn(value: string): string {
  try {
    const { timeZone } = new Intl.DateTimeFormat('en', { timeZone: value }).resolvedOptions();
    // Older phones don't know offsets such as +05:30.
    if (!/^[+-]/.test(timeZone)) return timeZone;
  } catch {}
  throw new Mistake(`${value} isn't a time zone. Write it like Europe/London.`);
}

function placesIn(value: string): number {
  if (!/^[1-9]\d{0,5}$/.test(value)) throw new Mistake(`${value} isn't a valid number of places.`);
  return Number(value);
}
