/*
 * Lets a signed-in person read and change their own record, picture and current company. Each
 * handler finds the person in the shared state, checks the input, changes that object in place and
 * answers with the whole record rebuilt, so a client needs no second request. Pictures live on the
 * person and are served by key through a route that asks for no session.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { clearable, day, email, oneOf, optional, readFields, text } from '../http/fields';
import { formFile } from '../http/form';
import { sendFile } from '../http/received';
import { forbidden, invalid, notFound } from '../http/refusal';
import { originOf } from '../http/sampleAnswer';
import { meRecord } from './meRecord';
import type { Person } from './people';
import { activeMembership, signedIn } from './signedIn';
import { findByEmail, type RouteContext, type State } from './state';

const PICTURES = ['image/jpeg', 'image/png', 'image/webp'];

const answer = (person: Person, request: FastifyRequest) => meRecord(person, originOf(request));

/**
 * Intl throws a RangeError for a zone it doesn't know, so building a formatter serves as the test,
 * with no list of zones to maintain.
 */
const isTimeZone = (name: string) => {
  try {
    new Intl.DateTimeFormat('en', { timeZone: name });
    return true;
  } catch {
    return false;
  }
};

/**
 * All checks come before the first assignment, so a refused request changes nothing, not even its
 * valid fields. The account type is split off because the person keeps it under another name,
 * userType.
 */
function updateProfile(state: State, person: Person, body: unknown) {
  const { user_type, ...given } = readFields(body, {
    name: optional(text()),
    nickname: clearable(text({ max: 60 })),
    email: optional(email),
    phone: clearable(text({ max: 32 })),
    gender: clearable(oneOf('male', 'female', 'other', 'prefer_not_to_say')),
    dob: clearable(day),
    user_type: optional(oneOf('driver', 'owner_operator')),
    locale: optional(oneOf('en', 'es', 'uk', 'ru')),
    timezone: clearable(text()),
  });
  const namesake = given.email === undefined ? undefined : findByEmail(state, given.email);
  // Sending one's own address again finds oneself and passes; only another person's address is
  // refused.
  if (namesake && namesake !== person) throw invalid({ email: ['The email has already been taken.'] });
  // Both sides are ISO text with the year first, so comparing them as strings orders them by date:
  // 2999-01-01 sorts after any present moment and is refused.
  if (given.dob && given.dob > new Date().toISOString()) throw invalid({ dob: ['The dob must lie in the past.'] });
  if (given.timezone && !isTimeZone(given.timezone)) throw invalid({ timezone: ['The timezone is not known.'] });
  // Repeating the present type is accepted even when the company has set it; only a change is
  // refused.
  if (user_type && user_type !== person.userType && person.userTypeSource === 'company') {
    throw invalid({ user_type: ['The account type is set by your carrier.'] });
  }
  // Object.assign would copy a key that holds undefined, so fields left out of the request must be
  // absent from given, while null is copied and clears the value.
  Object.assign(person, given);
  if (user_type) person.userType = user_type;
}

/** The signed-in person's own record, its picture, and the company that is worked in. */
export function meRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/me', async (request) => answer(signedIn(state, request), request));

  app.patch('/api/v1/me', async (request) => {
    const person = signedIn(state, request);
    updateProfile(state, person, request.body);
    return answer(person, request);
  });

  app.post('/api/v1/me/avatar', async (request) => {
    const person = signedIn(state, request);
    const photo = formFile(request.form, 'photo');
    // An empty file counts as no file, and is refused before its type is looked at.
    if (!photo || photo.bytes.length === 0) throw invalid({ photo: ['The photo field is required.'] });
    if (!PICTURES.includes(photo.type)) throw invalid({ photo: ['The photo must be a JPEG, PNG or WebP picture.'] });
    // Each upload gets a fresh key, so the address of the picture it replaces stops working.
    person.avatar = { key: randomUUID(), type: photo.type, bytes: photo.bytes };
    return answer(person, request);
  });

  app.delete('/api/v1/me/avatar', async (request) => {
    const person = signedIn(state, request);
    person.avatar = null;
    return answer(person, request);
  });

  // Pictures are asked for without a token: their address is the secret.
  app.get<{ Params: { key: string } }>('/avatars/:key', async ({ params }, reply) => {
    // A person without a picture yields undefined here, which equals no key from the address.
    const avatar = state.people.find((person) => person.avatar?.key === params.key)?.avatar;
    if (!avatar) throw notFound();
    return sendFile(reply, avatar);
  });

  app.post('/api/v1/company/switch', async (request) => {
    const person = signedIn(state, request);
    const { company } = readFields(request.body, { company: text() });
    // Checked before the assignment, so a refused switch leaves the earlier company in place.
    if (!activeMembership(person, company)) throw forbidden('You are not a member of this company.');
    person.currentCompany = company;
    return answer(person, request);
  });
}
