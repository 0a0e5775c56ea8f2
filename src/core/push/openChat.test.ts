/*
 * Compares a payload with the route of the chat on screen; the type counts too, since
 * 'listing_lead' for the same C1 is not silent.
 */
import { isForOpenChat, setOpenChatRoute } from './openChat';

test.each([
  [{ type: 'market_chat_message', ulid: 'C1' }, '/chats/market/C1', true],
  [{ type: 'market_chat_message', ulid: 'C2' }, '/chats/market/C1', false],
  [{ type: 'listing_lead', ulid: 'C1' }, '/chats/market/C1', false],
  [{ type: 'team_chat_message', link: 'tarvelo://chats/T1' }, '/chats/T1', true],
  // Without its link a team message can't tell which chat it is for.
  [{ type: 'team_chat_message', ulid: 'T1' }, '/chats/T1', false],
  [{ type: 'market_chat_message', ulid: 'C1' }, null, false],
  [null, '/chats/T1', false],
])('%j while %s is open is silent: %s', (payload, route, silent) => {
  // The route outlives the call, so each row sets its own, null included.
  setOpenChatRoute(route);
  expect(isForOpenChat(payload)).toBe(silent);
});
