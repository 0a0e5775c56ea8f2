/** A phone whose user has not been asked yet and will agree, with an empty address book. */
export const getPermissionsAsync = jest.fn(async () => ({ status: 'undetermined', granted: false }));
export const requestPermissionsAsync = jest.fn(async () => ({ status: 'granted', granted: true }));
export const Contact = { getAllDetails: jest.fn(async () => []) };
export const ContactField = { FULL_NAME: 'fullName', PHONES: 'phones', THUMBNAIL: 'thumbnail' };
