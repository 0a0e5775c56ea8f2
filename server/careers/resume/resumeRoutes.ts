/*
 * Keeps a public profile for each person and serves it as a plain page under a random address.
 * resumeOf holds fields, slug and view count per person; the personal routes change that record
 * and send it back through answer. The page route goes the other way, from the slug in the path to
 * the person, and answers not found unless the profile is enabled.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { profileInterestFixture } from '@/demo/fixtures/network';
import { escaped } from '../../account/googlePage';
import { hasRecords, type Person } from '../../account/people';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { clearable, day, flag, listOf, oneOf, optional, readFields, text } from '../../http/fields';
import { keptForEach } from '../../http/kept';
import { notFound } from '../../http/refusal';
import { originOf } from '../../http/sampleAnswer';

const RESUME = '/api/v1/personal/resume';

/**
 * Split at the blanks in readChange, so a value must contain none.
 */
const EQUIPMENT =
  'dry_van reefer flatbed step_deck tanker car_hauler intermodal power_only box_truck hotshot dump livestock';

const readChange = (body: unknown) =>
  readFields(body, {
    enabled: optional(flag),
    open_to_work: optional(flag),
    headline: clearable(text({ max: 120 })),
    home_city: clearable(text({ max: 80 })),
    home_state: clearable(text({ pattern: /^[A-Z]{2}$/ })),
    about: clearable(text({ max: 1500 })),
    work_types: optional(listOf(oneOf('company_driver', 'owner_operator', 'lease_operator', 'team'))),
    equipment: optional(listOf(oneOf(...EQUIPMENT.split(' ')))),
    home_time: optional(listOf(oneOf('daily', 'weekly', 'biweekly', 'otr'))),
    available_from: clearable(day),
    show_experience: optional(flag),
    show_miles: optional(flag),
    show_inspections: optional(flag),
    show_endorsements: optional(flag),
    noindex: optional(flag),
    show_equipment: optional(flag),
    usdot_number: clearable(text({ pattern: /^\d{1,8}$/ })),
    mc_number: clearable(text({ pattern: /^\d{1,7}$/ })),
  });

/**
 * Taken from the reader's result, so a field added to readChange is allowed in the defaults as
 * well.
 */
type Fields = Partial<ReturnType<typeof readChange>>;

/**
 * Both sets of defaults are copied by spreading when a person's record is made, because the PUT
 * route assigns into that record.
 */
const PRIVATE: Fields = { enabled: false, open_to_work: false, show_experience: true, show_miles: true };

const PUBLISHED: Fields = {
  ...PRIVATE,
  enabled: true,
  open_to_work: true,
  headline: 'Owner-operator, 14 years, reefer and dry van',
  home_city: 'Dallas',
  home_state: 'TX',
  about: 'Own truck and trailer. I know the lanes between Texas and the Midwest, and I deliver on time.',
  work_types: ['owner_operator'],
  equipment: ['reefer', 'dry_van'],
  home_time: ['weekly'],
  show_inspections: true,
  usdot_number: '3418820',
};

/**
 * Six random bytes give twelve hexadecimal characters.
 */
const newSlug = () => randomBytes(6).toString('hex');

/** The sample owner-operator has published; everybody else has that before them. */
const resumeOf = keptForEach(({ ownsEquipment }: Person) => ({
  fields: { ...(ownsEquipment ? PUBLISHED : PRIVATE) },
  slug: newSlug(),
  views: ownsEquipment ? 27 : 0,
}));

/** The driver's public profile, and a plain page in place of the web site's. */
export function resumeRoutes(app: FastifyInstance, { state }: RouteContext) {
  const find = (request: FastifyRequest) => resumeOf(state, signedIn(state, request));
  function answer(request: FastifyRequest) {
    const { fields, slug, views } = find(request);
    return {
      ...fields,
      views,
      public_url: fields.enabled ? `${originOf(request)}/drivers/${slug}` : null,
      market_url: null,
    };
  }

  app.get(RESUME, async (request) => answer(request));

  app.put(RESUME, async (request) => {
    Object.assign(find(request).fields, readChange(request.body));
    return answer(request);
  });

  app.post(`${RESUME}/regenerate`, async (request) => {
    // Writes to the kept record, so links with the former slug answer not found from now on; the
    // view count stays.
    find(request).slug = newSlug();
    return answer(request);
  });

  app.get(`${RESUME}/interest`, async (request) =>
    hasRecords(signedIn(state, request)) ? profileInterestFixture : { data: [] },
  );

  app.get<{ Params: { slug: string } }>('/drivers/:slug', async ({ params }, reply) => {
    const person = state.people.find((one) => resumeOf(state, one).slug === params.slug);
    const resume = person && resumeOf(state, person);
    // A disabled profile answers like an unknown slug.
    if (!person || !resume?.fields.enabled) throw notFound();
    // Counts each page served, the owner's own visits included.
    resume.views += 1;
    const { headline, home_city, home_state, about } = resume.fields;
    // Empty parts drop out of the place: Dallas and TX give "Dallas, TX", and TX alone gives "TX"
    // with no stray comma.
    const lines = [headline, [home_city, home_state].filter(Boolean).join(', '), about];
    // Name and lines can hold what users typed, so they are escaped before they join the markup. A
    // missing headline or text gives an empty paragraph.
    const page = `<h1>${escaped(person.name)}</h1>${lines.map((line) => `<p>${escaped(line ?? '')}</p>`).join('')}`;
    return reply
      .type('text/html; charset=utf-8')
      .send(`<!doctype html><meta name="viewport" content="width=device-width">${page}`);
  });
}
