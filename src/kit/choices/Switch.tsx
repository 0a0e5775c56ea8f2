import { Switch as PlatformSwitch, type SwitchProps } from '@/platform/ui/Switch';
import { colors } from '../theme/tokens';

/** The system's own switch, in the app's colours. */
export function Switch(props: SwitchProps) {
  return <PlatformSwitch trackColor={TRACK} thumbColor={colors.surface} {...props} />;
}

const TRACK = { true: colors.accentPurple, false: colors.hairline3 };
