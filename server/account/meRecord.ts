/*
 * Turns a person from the server's state into the snake_case record that clients read, working out
 * the public id, the picture's address and the current company at each call instead of storing
 * them.
 */
import { type Person, userUlid } from './people';
import { activeMembership } from './signedIn';

/** The person's own record as the API gives it. */
export function meRecord(person: Person, origin: string) {
  // Fields are named one by one, so the password and recovery codes stay out, and a new field of
  // Person is not sent until it is added here.
  return {
    data: {
      id: person.id,
      ulid: userUlid(person),
      name: person.name,
      nickname: person.nickname,
      email: person.email,
      phone: person.phone,
      gender: person.gender,
      dob: person.dob,
      avatar_url: person.avatar && `${origin}/avatars/${person.avatar.key}`,
      user_type: person.userType,
      user_type_source: person.userTypeSource,
      owns_equipment: person.ownsEquipment,
      timezone: person.timezone,
      locale: person.locale,
      email_verified: person.emailVerified,
      pending_approval: person.pendingApproval,
      memberships: person.memberships,
      current_company: activeMembership(person, person.currentCompany)?.company ?? null,
      push_preferences: person.pushPreferences,
    },
  };
}
