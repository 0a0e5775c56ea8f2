/**
 * Words the English introduction and setup steps, each pairing a title with a body. Several texts
 * state rules of the app and must change with them: a truck needs just its unit number, and the
 * trailer step can be skipped. Two bodies also point elsewhere, to My equipment for adding a
 * trailer later and to settings for changing the user type, so moving or renaming those places
 * means rewording here.
 */
export const onboarding = {
  'onboarding.back': 'Back',
  'onboarding.continue': 'Continue',
  'onboarding.finance.body':
    'Log loads and expenses in seconds. See gross, net and cost-per-mile without a spreadsheet.',
  'onboarding.finance.title': 'Your finances, one place',
  'onboarding.getStarted': 'Get started',
  'onboarding.jobs.body': 'Apply to verified carriers with your saved profile — no re-typing the same application.',
  'onboarding.jobs.title': 'Better jobs, one tap',
  'onboarding.perdiem.body':
    'We tally your days away from home automatically — up to $17–22k/yr in deductions most apps miss.',
  'onboarding.perdiem.title': 'Per diem, counted for you',
  'onboarding.skip': 'Skip',
  'onboarding.trailer.body': 'Pull your own trailer? Add it now, or skip — you can add it later in My equipment.',
  'onboarding.trailer.save': 'Add trailer',
  'onboarding.trailer.skip': "I don't have a trailer",
  'onboarding.trailer.title': 'Your trailer',
  'onboarding.truck.body':
    'Only the unit number is required. VIN, plate and the rest can wait until you have the papers at hand.',
  'onboarding.truck.save': 'Save and continue',
  'onboarding.truck.title': 'Your truck',
  'onboarding.userType.body': 'Pick one to continue — you can change it later in settings.',
  'onboarding.userType.driver': 'You drive for a carrier: loads, pay and jobs.',
  'onboarding.userType.owner_operator': 'You run your own truck: expenses, profit and equipment.',
  'onboarding.userType.title': 'How do you drive?',
};
