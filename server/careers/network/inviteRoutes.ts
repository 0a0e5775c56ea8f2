/*
 * Hands out invite codes, credits the people who join with them, and tells which numbers of an
 * address book belong to users. Codes are resolved through ownerOfCode in the network module, and
 * inviterName turns an unknown one into a not-found answer. The credits are kept as a map from who
 * joined to who invited, which the invite list reads backwards.
 */
import type { FastifyInstance } from 'fastify';
import { myInvitesFixture } from '@/demo/fixtures/network';
import { webOrigin } from '@/demo/origin';
import { hasRecords, userUlid } from '../../account/people';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { listOf, readFields, text } from '../../http/fields';
import { notFound } from '../../http/refusal';
import { creditInvite, inviteCodeOf, linkBetween, memberOf, networkOf, ownerOfCode } from './network';

type OfCode = { Params: { code: string } };

/** Without the country code. */
const digitsOf = (phone: string) => phone.replace(/\D/g, '').slice(-10);

/** Invite codes, who joined with them, and which phone numbers belong to users. */
export function inviteRoutes(app: FastifyInstance, { state }: RouteContext) {
  function inviterName(code: string) {
    const owner = ownerOfCode(state, code);
    if (!owner) throw notFound('This invite code does not exist.');
    return owner.name;
  }

  app.get('/api/v1/me/invite-code', async (request) => {
    const code = inviteCodeOf(signedIn(state, request));
    return { data: { code, url: `${webOrigin}/i/${code}` } };
  });

  app.get('/api/v1/me/invites', async (request) => {
    const person = signedIn(state, request);
    const joined = state.people
      .filter(({ id }) => networkOf(state).inviters.get(id) === person.id)
      .map(({ name, pendingApproval }) => ({ name, pending_approval: pendingApproval }));
    return { data: [...joined, ...(hasRecords(person) ? myInvitesFixture.data : [])] };
  });

  app.get<OfCode>('/api/v1/invites/:code', async ({ params: { code } }) => ({
    data: { code: code.toUpperCase(), inviter_name: inviterName(code) },
  }));

  app.post<OfCode>('/api/v1/me/invites/:code/accept', async (request) => {
    const person = signedIn(state, request);
    const { code } = request.params;
    // inviterName runs first, so an unknown code ends in not found before creditInvite is called.
    // attributed is false for one's own code or an account credited earlier.
    return { data: { inviter_name: inviterName(code), attributed: creditInvite(state, person, code) } };
  });

  app.post('/api/v1/driver/invites/lookup', async (request) => {
    const me = userUlid(signedIn(state, request));
    // The app asks about a whole address book: a number without digits comes as an empty text.
    const { phones } = readFields(request.body, { phones: listOf((phone) => (phone === '' ? '' : text()(phone))) });
    // Accounts come before link senders, so when both have the same number the account is found.
    // Senders are added because the sample acquaintances have no account.
    const members = [...state.people.map(memberOf), ...networkOf(state).links.map(({ from }) => from)];
    const statusOf = (phone: string) => {
      // Compares the last ten digits, so a +1 before the number makes no difference. A member
      // without a phone is skipped, or an empty entry would match them.
      const member = members.find((one) => one.ulid !== me && one.phone && digitsOf(one.phone) === digitsOf(phone));
      if (!member) return { phone, status: 'invite' };
      // A pending request in either direction gives requested.
      const link = linkBetween(state, me, member.ulid);
      return { phone, status: link ? (link.isAccepted ? 'connected' : 'requested') : 'joined', user_ulid: member.ulid };
    };
    return { data: phones.map(statusOf) };
  });
}
