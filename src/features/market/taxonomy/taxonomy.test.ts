/*
 * Checks which list `useCategories` returns, and which language it asks the server for, as the
 * app's language changes.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { setLanguage } from '@/i18n/i18n';
import { inCache, M, page, TREE } from '../market.testing';
import { FALLBACK_CATEGORIES } from './fallbacks';
import { useCategories } from './queries';

const network = fakeNetwork();
const CATEGORIES = `GET ${M}/categories`;

// The language outlives a test, so it is set back.
afterEach(() => act(() => setLanguage('en')));

test('the built-in categories stand in for an empty list, and only Ukrainian has names of its own', async () => {
  network.answer(CATEGORIES, page([]), page(TREE));
  await setLanguage('es');
  const { client, wrapper } = inCache();
  const { result } = renderHook(useCategories, { wrapper });
  // The built-in list shows from the first render, so without this wait the check below could pass
  // before the empty answer arrives.
  await waitFor(() => expect(client.isFetching()).toBe(0));
  expect(result.current).toBe(FALLBACK_CATEGORIES);
  await act(() => setLanguage('uk'));
  await waitFor(() => expect(result.current).toEqual(TREE));
  expect(network.sentTo(CATEGORIES).map(({ headers }) => headers['accept-language'])).toEqual(['en', 'uk']);
});
