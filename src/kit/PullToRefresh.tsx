import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { colors } from './tokens';

/** For the `refreshControl` of a content sheet or a list. */
export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl colors={[colors.accentPurple]} {...props} />;
}
