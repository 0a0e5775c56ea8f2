import { demoCompany } from './user';

/** People of the sample world whom more than one subject names. */
export const dispatcher = 'Renee Kowalczyk';

export const dispatchOffice = `${demoCompany.name} Dispatch`;
