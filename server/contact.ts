import { one, run } from './database';

/** The office's contact details. */
export interface Contact {
  AddressLine1: string;
  AddressLine2: string;
  City: string;
  Country: string;
  Phone: string;
  Email: string;
  Latitude: number;
  Longitude: number;
}

const unknown: Contact = { AddressLine1: '', AddressLine2: '', City: '', Country: '', Phone: '', Email: '', Latitude: 0, Longitude: 0 };

export function contact(): Contact {
  return one<Contact>`SELECT AddressLine1, AddressLine2, City, Country, Phone, Email, Latitude, Longitude FROM ContactUs WHERE IsActive` ?? unknown;
}

export function changeContact({ AddressLine1, AddressLine2, City, Country, Phone, Email, Latitude, Longitude }: Contact): void {
  run`
    REPLACE INTO ContactUs (ID, AddressLine1, AddressLine2, City, Country, Phone, Email, Latitude, Longitude)
    VALUES (1, ${AddressLine1}, ${AddressLine2}, ${City}, ${Country}, ${Phone}, ${Email}, ${Latitude}, ${Longitude})`;
}
