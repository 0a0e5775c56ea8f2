/**
 * Supplies the profile reminder, with its `{{fields}}` placeholder, and the field names listed in
 * catalogue.test.ts.
 */
export const badges = {
  'badges.completeProfile': 'Complete your profile: {{fields}}',
  'badges.profileField.dob': 'date of birth',
  'badges.profileField.emergency_contacts': 'Emergency contacts',
  'badges.profileField.name': 'name',
  'badges.profileField.phone': 'phone',
  'badges.profileField.photo': 'photo',
};
