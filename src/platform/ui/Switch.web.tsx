import { Switch as BrowserSwitch, type SwitchProps } from 'react-native';

export type { SwitchProps };

/** As high as a finger needs it, without taking more room. */
const AREA = { display: 'flex', margin: '-12px -2px', padding: '12px 2px' } as const;

/**
 * A browser's switch has a second thumb colour, for when it is on. One that nobody listens to is a picture, which the
 * keyboard passes by.
 */
export function Switch(props: SwitchProps) {
  const whenOn = { activeThumbColor: props.thumbColor };
  return (
    <label style={AREA}>
      <BrowserSwitch disabled={!props.onValueChange} {...props} {...whenOn} />
    </label>
  );
}
