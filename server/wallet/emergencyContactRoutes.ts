/*
 * Serves the emergency contacts of the signed-in person through routes that list, add, change and
 * remove them. Each request first finds its person's list with contactsOf and then reads or
 * changes that array in place, so the routes rely on getting the same array again for the same
 * person. Bodies for adding and changing go through the same field rules.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasRecords, type Person } from '../account/people';
import { contactsFor } from '../account/sampleDriver';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, email, flag, oneOf, readFields, text } from '../http/fields';
import { keptForEach } from '../http/kept';
import { found, type OfOne } from '../http/rows';

type Contact = {
  ulid: string;
  name: string;
  phone: string;
  email?: string | null;
  relationship?: string | null | undefined;
  notes?: string | null | undefined;
  is_primary: boolean;
};

const CONTACTS = '/api/v1/personal/emergency-contacts';

/**
 * Somebody without records starts with an empty list, to which the routes can add like to any
 * other.
 */
export const contactsOf = keptForEach((person: Person): Contact[] => (hasRecords(person) ? contactsFor(person) : []));

/**
 * A phone such as "(555) 010-1234" fits the pattern, while "555-010-1234" or one with spaces
 * around it does not.
 */
const readContact = (body: unknown) =>
  readFields(body, {
    name: text(),
    phone: text({ pattern: /^\(\d{3}\) \d{3}-\d{4}$/ }),
    email,
    relationship: clearable(oneOf('spouse', 'parent', 'child', 'sibling', 'friend', 'other')),
    notes: clearable(text({ max: 1000 })),
    is_primary: flag,
  });

/** The people whom a driver wants to be called. */
export function emergencyContactRoutes(app: FastifyInstance, { state }: RouteContext) {
  const listOf = (request: FastifyRequest) => contactsOf(state, signedIn(state, request));
  const find = (request: FastifyRequest<OfOne>) => found(listOf(request), request.params.ulid);

  app.get(CONTACTS, async (request) => ({ data: listOf(request) }));

  app.post(CONTACTS, async (request, reply) => {
    const contact = { ulid: randomUUID(), ...readContact(request.body) };
    listOf(request).push(contact);
    return reply.code(201).send({ data: contact });
  });

  // Changes the stored contact itself, so it keeps its ulid and its place in the list. The contact
  // is looked up before the body is read.
  app.put<OfOne>(`${CONTACTS}/:ulid`, async (request) => ({
    data: Object.assign(find(request), readContact(request.body)),
  }));

  app.delete<OfOne>(`${CONTACTS}/:ulid`, async (request, reply) => {
    const contacts = listOf(request);
    // The lookup has to fail for an unknown ulid: indexOf would give -1, and splice would then
    // take away the last contact.
    contacts.splice(contacts.indexOf(find(request)), 1);
    return reply.code(204).send();
  });
}
