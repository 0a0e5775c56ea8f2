import { Switch as BrowserSwitch, type SwitchProps } from 'react-native';

export type { SwitchProps };

/** A browser's switch has a second thumb colour, for when it is on. */
export function Switch(props: SwitchProps) {
  const whenOn = { activeThumbColor: props.thumbColor };
  return <BrowserSwitch {...props} {...whenOn} />;
}
