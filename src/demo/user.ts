export const demoCompany = { ulid: 'DC1', name: 'Juniper Flats Freight', role: 'driver', roles: ['driver'] };

export const demoUser = {
  id: 1,
  name: 'Marcus Whitfield',
  email: 'marcus.whitfield@example.com',
  phone: null,
  user_type: 'owner_operator',
  locale: 'en',
  email_verified: true,
  active_company: demoCompany,
  companies: [demoCompany],
};

/** The firm under which the demo user leases his truck to the company. */
export const ownerOperatorFirm = 'Whitfield Road Freight LLC';
