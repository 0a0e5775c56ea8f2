import { Contact, requestPermissionsAsync } from 'expo-contacts';
import { contactsAccess, readContacts } from './contacts';

test('reading asks nothing, and copes with what a contact lacks', async () => {
  (Contact.getAllDetails as jest.Mock).mockResolvedValueOnce([
    { id: '1', fullName: 'Ann', phones: [{ number: null }, { number: '(555) 010-1' }], thumbnail: 'content://1' },
    { id: '2', fullName: null },
  ]);
  expect(await contactsAccess()).toBe('undetermined');
  expect(await readContacts()).toEqual([
    { id: '1', name: 'Ann', phones: ['(555) 010-1'], image: 'content://1' },
    { id: '2', name: '', phones: [], image: null },
  ]);
  expect(requestPermissionsAsync).not.toHaveBeenCalled();
});
