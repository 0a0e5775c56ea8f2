export const badges = {
  'badges.completeProfile': 'Complete your profile: {{fields}}',
};
