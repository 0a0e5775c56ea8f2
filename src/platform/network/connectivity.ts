import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { onForegroundChange } from '../device/foreground';
import { Connection } from './connection';

const connection = new Connection();
let watching = false;

/** A network whose way to the internet is not known yet counts as online. */
const take = ({ isConnected, isInternetReachable }: NetworkState) =>
  connection.report(isConnected === true && isInternetReachable !== false);

/** No answer leaves the last one standing. */
const ask = () => {
  getNetworkStateAsync().then(take, () => {});
};

function watch() {
  if (watching) return;
  watching = true;
  addNetworkStateListener(take);
  // Android holds back the reports of an app in the background.
  onForegroundChange((state) => {
    if (state === 'active') ask();
  });
  ask();
}

export function isOnline(): boolean {
  watch();
  return connection.isOnline();
}

export function onConnectivityChange(listener: (online: boolean) => void): () => void {
  watch();
  return connection.subscribe(listener);
}
