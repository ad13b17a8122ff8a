import { all, inTransaction } from './database';
import { addEvent, cancelEvent, changeEvent, type Plan, planOf } from './events';
import type { Command, Row } from './operatorCommands';
import { addPicture, Mistake, readText } from './operatorFiles';

const ownZone = Intl.DateTimeFormat().resolvedOptions().timeZone;
const none = 'none';

/** How the operator writes each detail, and what it says of the event. */
const details: Record<string, (value: string) => Partial<Plan>> = {
  name: (Name) => ({ Name }),
  text: (file) => ({ About: readText(file) }),
  picture: (file) => ({ PictureID: addPicture(file) }),
  start: (value) => ({ Start: timeIn(value) }),
  end: (value) => ({ End: value === none ? '' : timeIn(value) }),
  'time-zone': (value) => ({ TimeZone: zoneIn(value) }),
  place: (Location) => ({ Location }),
  position: positionIn,
  places: (value) => ({ Places: value === none ? 0 : placesIn(value) }),
  // A day is meant to its end.
  deadline: (value) => ({ RegisterUntil: value === none ? '' : /^\S{10}$/.test(value) ? timeIn(`${value} 23:59`) : timeIn(value) }),
};

export const eventCommands: Record<string, Command> = {
  events: {
    does: 'lists every event with its id, the latest first',
    run: () => all`
      SELECT ID, StartsOn || ' UTC', Name, Location, Registrations || ' registered', iif(IsCancelled, 'cancelled', '') FROM Event ORDER BY StartsOn DESC, ID DESC`,
  },
  'events add': {
    parameters: ['<name>', '<text file>', '<start>', '<place>', '[picture file]'],
    does: 'publishes an event that starts at a time such as "2027-06-12 18:30"',
    run: (Name = '', textFile = '', start = '', Location = '', pictureFile = '') => {
      const plan = { Name, About: readText(textFile), Start: timeIn(start), End: '', TimeZone: ownZone, Location };
      const ID = inTransaction(() => addEvent({ ...plan, PictureID: addPicture(pictureFile), RegisterUntil: '', Latitude: 0, Longitude: 0, Places: 0 }));
      return shown(ID);
    },
  },
  'events set': {
    parameters: ['<id>', '<detail>', '<value>'],
    does: `changes its ${Object.keys(details).join(', ')}, and tells those who come`,
    run: (id = '', detail = '', value = '') => inTransaction(() => changeDetail(Number(id), detail, value)),
  },
  'events cancel': {
    parameters: ['<id>'],
    does: 'cancels an event, and tells those who wanted to come',
    run(id) {
      planned(Number(id));
      cancelEvent(Number(id));
      return shown(Number(id));
    },
  },
  'events registered': {
    parameters: ['<id>'],
    does: 'lists who comes to an event',
    run(id) {
      planned(Number(id));
      return all`SELECT RegisteredOn, Name, Email, Mobile FROM Attendance WHERE EventID = ${Number(id)} AND IsRegistered ORDER BY RegisteredOn, Name`;
    },
  },
};

function planned(id: number): Plan {
  const plan = planOf(id);
  if (!plan) throw new Mistake(`There is no event ${id}. The command "events" lists them.`);
  return plan;
}

function shown(id: number): Row[] {
  const { Name, Start, End, TimeZone, Location, Latitude, Longitude, Places, RegisterUntil } = planned(id);
  const position = Latitude || Longitude ? `${Latitude}, ${Longitude}` : none;
  return [{ id, Name, Start, End: End || none, TimeZone, Location, position, Places: Places || none, RegisterUntil: RegisterUntil || none }];
}

function changeDetail(id: number, detail: string, value: string): Row[] {
  const read = Object.hasOwn(details, detail) && details[detail];
  if (!read) throw new Mistake(`There is no detail ${detail}, only ${Object.keys(details).join(', ')}.`);
  const plan = { ...planned(id), ...read(value) };
  if (plan.End && plan.End <= plan.Start) throw new Mistake(`The event would end at ${plan.End}, before it starts at ${plan.Start}.`);
  changeEvent(id, plan);
  return shown(id);
}

function timeIn(value: string): string {
  const time = `${value.replace('T', ' ')}:00`;
  const isTime = /^\d{4}-\d\d-\d\d \d\d:\d\d:00$/.test(time) && new Date(`${time.replace(' ', 'T')}Z`).toJSON()?.startsWith(value.slice(0, 10));
  if (!isTime) throw new Mistake(`${value} is no time: it must be written like "2027-06-12 18:30".`);
  return time;
}

function zoneIn(value: string): string {
  try {
    return new Intl.DateTimeFormat('en', { timeZone: value }).resolvedOptions().timeZone;
  } catch {
    throw new Mistake(`${value} is no time zone: it must be written like Europe/London.`);
  }
}

function positionIn(value: string): Partial<Plan> {
  if (value === none) return { Latitude: 0, Longitude: 0 };
  const [Latitude = Number.NaN, Longitude = Number.NaN, ...more] = value.split(',').map(Number);
  if (!(Math.abs(Latitude) <= 90 && Math.abs(Longitude) <= 180) || more.length) {
    throw new Mistake(`${value} is no position: it must be a latitude and a longitude, such as "51.4545, -2.5879".`);
  }
  return { Latitude, Longitude };
}

function placesIn(value: string): number {
  if (!/^[1-9]\d{0,5}$/.test(value)) throw new Mistake(`${value} is no number of places.`);
  return Number(value);
}
