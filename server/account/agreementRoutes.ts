/*
 * Serves the signed-in driver's agreement, built anew for each request from the person, fixed
 * licence data and the emergency contacts in the state, so edits made elsewhere show at once. The
 * route first finds the membership that the request works under and builds the agreement only if
 * that company's name starts with Northline; otherwise the answer holds null. Each section fills
 * either fields or rows and sets the other to null.
 */
import type { FastifyInstance } from 'fastify';
import { thisYear } from '@/demo/dates';
import { originOf } from '../http/sampleAnswer';
import { contactsOf } from '../wallet/emergencyContactRoutes';
import type { Person } from './people';
import { homeOf, LICENCE } from './sampleDriver';
import { membershipFor, signedIn } from './signedIn';
import type { RouteContext, State } from './state';

const field = (key: string, label: string, value: string | null, type = 'text') => ({
  key,
  label,
  value,
  type,
  wide: false,
});

/**
 * A date without a time is read as midnight UTC, so it must be printed in UTC as well. In a zone
 * west of it, 2027-03-14 would come out as Mar 13, 2027.
 */
const shortDate = (date: string) =>
  new Date(date).toLocaleDateString('en-US', { month: 'short', day: 'numeric', year: 'numeric', timeZone: 'UTC' });

/**
 * The agreement's tests pick sections and fields by position, such as the CDL number third and its
 * expiry sixth, so reordering them breaks those tests.
 */
const agreement = (state: State, person: Person, origin: string) => ({
  has_lease: false,
  applicant_label: 'Company driver',
  effective_date: `${thisYear}-02-09`,
  status: 'awaiting_signature',
  signed_at: null,
  edit_url: `${origin}/onboarding/driver`,
  documents: [
    { key: 'application', title: 'Driver Application', signed: true },
    { key: 'mvr_consent', title: 'Driving Record Consent', signed: true },
    { key: 'policies', title: 'Company Policies', signed: false },
  ],
  sections: [
    {
      key: 'driver',
      title: 'Driver & CDL',
      rows: null,
      fields: [
        field('driver_name', 'Driver name', person.name),
        field('driver_phone', 'Phone', person.phone),
        field('cdl_number', 'CDL #', LICENCE.number),
        field('cdl_state', 'CDL state', homeOf(person).state, 'state'),
        field('cdl_class', 'CDL class', LICENCE.class, 'select'),
        field('cdl_expires', 'CDL expires', shortDate(LICENCE.expires_at), 'date'),
      ],
    },
    {
      key: 'contacts',
      title: 'Emergency contacts',
      fields: null,
      rows: contactsOf(state, person).map((contact) => [
        field('contact_name', 'Name', contact.name),
        field('contact_phone', 'Phone', contact.phone),
      ]),
    },
    { key: 'equipment', title: 'Equipment', fields: null, rows: [] },
  ],
});

/** What a driver and the company that is worked for have agreed on; only one of the sample companies has begun. */
export function agreementRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/driver/personal', async (request) => {
    const person = signedIn(state, request);
    // With no membership the chain gives undefined, which leads to null just as another company
    // does.
    const hasBegun = membershipFor(person, request)?.company.name.startsWith('Northline');
    return { personal: hasBegun ? agreement(state, person, originOf(request)) : null };
  });
}
