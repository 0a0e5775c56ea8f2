/*
 * Decides who may write to whom within a company, and keeps the messages of all team chats in one
 * list that starts with samples. People appear here under contact ulids made from their account
 * ids, and both the contacts and the messages use these, which is how a thread is matched to a
 * contact.
 */
import { hoursAgo } from '@/demo/dates';
import { chatContactsFixture } from '@/demo/fixtures/chats';
import type { Person } from '../account/people';
import type { State } from '../account/state';
import { kept } from '../http/kept';
import { sampleAccount } from '../office/samples';
import { DRIVERS, hasRole, membersOf, OFFICE } from '../office/staff';

/** `from` and `to` are the ulids of contacts. */
export type TeamMessage = {
  ulid: string;
  company: string;
  from: string;
  to: string;
  body: string;
  sent_at: string;
  /**
   * Whether the person in `to` has read it. The sender is shown the same flag.
   */
  read: boolean;
};

/**
 * Person 3 becomes `CT3`. The sample contacts have an underscore after `CT`, so the two cannot
 * collide.
 */
export const contactUlid = ({ id }: { id: number }) => `CT${id}`;

/** Sample people of the office who have no account, and so never answer. */
const WITHOUT_ACCOUNT = chatContactsFixture.data.filter(({ role }) => role !== 'dispatcher' && role !== 'owner');

/** A driver writes to the office, and the office to the drivers. */
export function contactsOf(state: State, person: Person, company: string) {
  // Somebody counts as online while at least one session holds their id.
  const signedIn = new Set(state.sessions.values());
  const isDriver = hasRole(person, company, DRIVERS);
  // Whoever is both driver and office gets both groups. Office roles come first, so a colleague
  // with roles in both groups is listed under the office one.
  const roles = [...(isDriver ? OFFICE : []), ...(hasRole(person, company, OFFICE) ? DRIVERS : [])];
  const members = membersOf(state, company, roles)
    .filter((member) => member !== person)
    .map((member) => ({
      ulid: contactUlid(member),
      name: member.name,
      role: roles.find((role) => hasRole(member, company, [role])),
      online: signedIn.has(member.id),
      avatar_url: null,
    }));
  return [...members, ...(isDriver ? WITHOUT_ACCOUNT : [])];
}

/** Of all companies, oldest first. */
export const teamMessages = kept((): TeamMessage[] => {
  const { company, ...driver } = sampleAccount('driver');
  const [dana, dispatch] = [contactUlid(driver), contactUlid(sampleAccount('office'))];
  // Listed from oldest to newest, and it has to stay so: new messages are pushed to the end, and
  // the last of a thread is taken as its latest.
  const samples: [hours: number, from: string, to: string, body: string][] = [
    [52, 'CT_ACCT', dana, 'Last week’s settlement is approved.'],
    [30, 'CT_SAFE', dana, 'Please send me your new medical card when you have it.'],
    [29, dana, 'CT_SAFE', 'Uploaded it to my documents just now.'],
    [28.9, 'CT_SAFE', dana, 'Got it, thank you. Drive safely!'],
    [26, dispatch, dana, 'I have a steel load out of Chicago for you. The rate con is in the app.'],
    [25.9, dana, dispatch, '👍'],
    [2, dispatch, dana, 'Hi, how is the unloading going?'],
    [1.9, dana, dispatch, 'Almost done, ten more minutes.'],
    [1.88, dana, dispatch, 'They had only one forklift.'],
    [0.4, dispatch, dana, 'Pickup moved to 8:00 tomorrow. Does that work for you?'],
  ];
  // Just the message of 0.4 hours ago starts as unread, so the driver begins with one waiting and
  // the dispatcher with none.
  return samples.map(([hours, from, to, body], index) => ({
    ulid: `TM${index + 1}`,
    company,
    from,
    to,
    body,
    sent_at: hoursAgo(hours),
    read: hours > 1,
  }));
});
