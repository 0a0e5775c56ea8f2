/*
 * Keeps the server's records in memory, with the steps that add, find and remove people and start
 * their sessions. Sessions and devices refer to a person by id, not by object, so a removal has to
 * clear them too.
 */
import { randomBytes } from 'node:crypto';
import type { Run } from '../http/kept';
import { type Person, samplePeople } from './people';

export type State = Run & {
  people: Person[];
  lastPersonId: number;
  /** Sign-in token to person. */
  sessions: Map<string, number>;
  /** Push token to the person whose phone it names. */
  devices: Map<string, { personId: number; platform: string }>;
};

/** What every file of routes is given. */
export type RouteContext = {
  state: State;
  /** Where the sample e-mails go. */
  print: (line: string) => void;
};

export function createState(): State {
  const people = samplePeople();
  return { run: {}, people, lastPersonId: people.length, sessions: new Map(), devices: new Map() };
}

export function addPerson(state: State, make: (id: number) => Person): Person {
  // The counter isn't lowered when somebody is removed, so a freed id doesn't pass to a newcomer.
  // After ids 5 and 6, removing 6 still makes the next one 7.
  state.lastPersonId += 1;
  const person = make(state.lastPersonId);
  state.people.push(person);
  return person;
}

export function startSession(state: State, person: Person): string {
  const token = randomBytes(24).toString('hex');
  state.sessions.set(token, person.id);
  return token;
}

export const findPerson = (state: State, id: number | undefined) => state.people.find((person) => person.id === id);
export const findByEmail = (state: State, email: string) => state.people.find((person) => person.email === email);

export function removePerson(state: State, { id }: Person) {
  // Puts a new array in place of the old one, so read `state.people` afresh instead of holding on
  // to it.
  state.people = state.people.filter((person) => person.id !== id);
  for (const [token, owner] of state.sessions) if (owner === id) state.sessions.delete(token);
  for (const [token, device] of state.devices) if (device.personId === id) state.devices.delete(token);
}
