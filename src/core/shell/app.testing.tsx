import { renderRouter } from 'expo-router/testing-library';
import { clearAuthStorage, setActiveCompanyId, setToken } from '@/core/api/credentials';
import type { FakeNetwork } from '@/core/api/network.testing';

// The first start on a fresh clone also compiles every screen.
jest.setTimeout(300_000);

/** The answer to `GET /api/v1/me` for a company driver. */
export const driver = {
  data: {
    id: 1,
    name: 'Dana Rivers',
    email: 'driver@tarvelo.test',
    user_type: 'driver',
    locale: 'en',
    email_verified: true,
    memberships: [{ status: 'active', role: 'driver', company: { ulid: 'company-1', name: 'Northline' } }],
  },
};

afterEach(clearAuthStorage);

/** Starts the whole app, from the root layout down. Wait for its first screen with `findBy…`. */
export const startApp = (address = '/') => renderRouter('./src/screens', { initialUrl: address });

/** Starts it for somebody who signed in earlier. */
export async function startSignedIn(network: FakeNetwork, { address = '/', me = driver } = {}) {
  network.answer('GET /api/v1/me', { body: me });
  setToken('token-1');
  setActiveCompanyId(me.data.memberships[0]?.company.ulid ?? null);
  return startApp(address);
}
