import { samplePeople } from '../account/people';

/** An account as it is at every start, by what stands before the @, with its first company. */
export function sampleAccount(name: string) {
  const person = samplePeople().find(({ email }) => email === `${name}@tarvelo.example`);
  if (!person) throw new Error(`There is no sample account "${name}".`);
  return { id: person.id, name: person.name, company: person.memberships[0]?.company.ulid ?? '' };
}
