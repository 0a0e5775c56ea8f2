/**
 * Names and explains the push notification channels in English. A channel's code appears twice, as
 * in pushChannels.loads for the name and pushChannels.hint.loads for the explanation, so a new
 * channel needs both entries. The default channel, shown as 'Other', has a name but no hint.
 */
export const pushChannels = {
  'pushChannels.default': 'Other',
  'pushChannels.hint.loads': 'A load or trip is assigned, cancelled or its pickup time changes.',
  'pushChannels.hint.messages': 'New messages from your dispatcher and team.',
  'pushChannels.hint.statements': 'A new statement is ready or has been paid.',
  'pushChannels.hint.trip_reminders': 'An hour before the first stop if you haven’t checked in.',
  'pushChannels.hint.updates': 'Announcements from Tarvelo and your company.',
  'pushChannels.loads': 'New loads & changes',
  'pushChannels.messages': 'Messages',
  'pushChannels.statements': 'Statements',
  'pushChannels.trip_reminders': 'Trip start reminders',
  'pushChannels.updates': 'Updates & announcements',
};
