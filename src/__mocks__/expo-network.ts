/** A phone with a connection, for every test. */
export const getNetworkStateAsync = async () => ({ isConnected: true, isInternetReachable: true });
export const addNetworkStateListener = () => ({ remove: () => {} });
