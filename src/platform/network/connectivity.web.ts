/*
 * Reports `navigator.onLine` to a shared `Connection` on loading and at both events, so the state
 * is known from the start.
 */
import { Connection } from './connection';

const connection = new Connection();
const take = () => connection.report(navigator.onLine);

window.addEventListener('online', take);
window.addEventListener('offline', take);
take();

export const isOnline = (): boolean => connection.isOnline();

export const onConnectivityChange = (listener: (online: boolean) => void): (() => void) =>
  connection.subscribe(listener);
