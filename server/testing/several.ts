import { startServer } from './startServer';

/** A back end with several sample accounts signed in: `as('driver', 'POST driver/advances', json)`. */
export async function signInSeveral(...names: string[]) {
  const { call, signIn } = startServer();
  const tokens = new Map<string, string>();
  for (const name of names) tokens.set(name, await signIn(name));
  return (name: string, request: string, json?: object, headers?: Record<string, string>) =>
    call(request.replace(' ', ' /api/v1/'), { token: tokens.get(name), json, ...(headers && { headers }) });
}
