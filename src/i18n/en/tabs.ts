/**
 * Labels the tabs in English. Some keys differ from what the user sees: activity reads 'Money',
 * chats 'Messages' and more 'Account'.
 */
export const tabs = {
  'tabs.activity': 'Money',
  'tabs.chats': 'Messages',
  'tabs.home': 'Home',
  'tabs.loads': 'Loads',
  'tabs.market': 'Market',
  'tabs.more': 'Account',
};
