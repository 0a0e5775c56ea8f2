import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/platform/ui/RefreshControl';
import { colors } from '../theme/tokens';

/** For the `refreshControl` of a content sheet or a list. */
export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl colors={[colors.accentPurple]} {...props} />;
}
