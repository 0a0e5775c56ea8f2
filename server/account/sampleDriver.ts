import { day } from '@/demo/dates';
import type { Person } from './people';

/** What the papers, the forms and the carrier's file say alike about a sample driver. */

export const LICENCE = { number: '20418857', class: 'A', issued_at: day(-900), expires_at: day(560) };

export const homeOf = ({ ownsEquipment }: Person) => ({
  street: '118 Sample Orchard Ln',
  ...(ownsEquipment ? { city: 'Denton', state: 'TX', zip: '76201' } : { city: 'Joliet', state: 'IL', zip: '60435' }),
});

export const contactsFor = ({ name }: Person) => {
  const family = name.split(' ').at(-1);
  return [
    { ulid: 'EC1', name: `Luis ${family}`, phone: '(312) 555-0151', relationship: 'spouse', is_primary: true },
    { ulid: 'EC2', name: `Ana ${family}`, phone: '(312) 555-0152', relationship: 'sibling', is_primary: false },
  ];
};
