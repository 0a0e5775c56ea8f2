import type { FastifyInstance } from 'fastify';
import { thisYear } from '@/demo/dates';
import { originOf } from '../http/sampleAnswer';
import type { Person } from './people';
import { companyOf, signedIn } from './signedIn';
import type { RouteContext } from './state';

const field = (key: string, label: string, value: string | null, type = 'text') => ({
  key,
  label,
  value,
  type,
  wide: false,
});

const agreement = ({ name, phone }: Person, origin: string) => ({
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
        field('driver_name', 'Driver name', name),
        field('driver_phone', 'Phone', phone),
        field('cdl_number', 'CDL #', 'R142-2088-4412'),
        field('cdl_state', 'CDL state', 'IL', 'state'),
        field('cdl_class', 'CDL class', 'A', 'select'),
        field('cdl_expires', 'CDL expires', `Aug 31, ${thisYear + 2}`, 'date'),
      ],
    },
    {
      key: 'contacts',
      title: 'Emergency contacts',
      fields: null,
      rows: [
        [field('contact_name', 'Name', 'Luis Rivers'), field('contact_phone', 'Phone', '(312) 555-0190')],
        [field('contact_name', 'Name', 'Ana Rivers'), field('contact_phone', 'Phone', null)],
      ],
    },
    { key: 'equipment', title: 'Equipment', fields: null, rows: [] },
  ],
});

/** What a driver and the company that is worked for have agreed on; only one of the sample companies has begun. */
export function agreementRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/driver/personal', async (request) => {
    const person = signedIn(state, request);
    const hasBegun = companyOf(person, request)?.company.name.startsWith('Northline');
    return { personal: hasBegun ? agreement(person, originOf(request)) : null };
  });
}
