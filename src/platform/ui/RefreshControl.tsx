/** Pull-to-refresh, for the `refreshControl` of whatever scrolls. */
export { RefreshControl } from 'react-native';
