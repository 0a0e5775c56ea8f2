/*
 * Sends refused requests through `apiFetch` to a fake network and checks, with Spanish set, which
 * text the user gets: the server's own words where a write was refused with some, a translated
 * text otherwise.
 */
import { renderHook } from '@testing-library/react-native';
import { apiFetch } from '@/core/api/client';
import { fakeNetwork } from '@/core/api/network.testing';
import { setLanguage, t } from '@/i18n/i18n';
import { useCurrentDialog } from '@/platform/ui/dialogs';
import { failureText, showFailedWrite } from './failures';

const network = fakeNetwork();
const SOMETHING = 'Algo salió mal';
const TOO_LARGE = 'Se rechazó el archivo (puede ser demasiado grande o de un tipo no admitido). Inténtalo de nuevo.';

beforeAll(() => setLanguage('es'));
afterAll(() => setLanguage('en'));

test.each([
  ['a read that is refused without a word', 'GET', 403, undefined, SOMETHING],
  ['a record that is gone', 'GET', 404, 'Not found.', SOMETHING],
  ['a write that is refused without a word', 'PUT', 422, undefined, SOMETHING],
  ['a code that there isn’t', 'PUT', 404, 'No such code.', 'No such code.'],
  ['a file too large for a gateway', 'POST', 413, undefined, TOO_LARGE],
])('no English of ours stands in a Spanish app: %s', async (_, method, status, message, expected) => {
  network.answer(`${method} /load`, { status, body: { message } });
  // The rejection becomes a value, because `failureText` takes the failure itself.
  const failure = await apiFetch('/load', { method }).catch((error: unknown) => error);
  expect(failureText(failure, t)).toBe(expected);
});

test('what could not be sent is quoted in the marks of the language', () => {
  // With null as the failure nothing is unconfirmed, so the given reason is shown as it stands,
  // then a blank line and the quoted text.
  showFailedWrite('chats.notSent', null, 'Demasiado largo.', 'Llego tarde');
  const { result } = renderHook(useCurrentDialog);
  expect(result.current?.message).toBe('Demasiado largo.\n\n«Llego tarde»');
});
