import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { layout, Stagger } from '@/kit';

type SlotProps = {
  /** Its place in the order of entering; without one it is simply there. */
  step?: number;
  /** While false its cards are not mounted, and ask the server nothing. */
  when?: boolean;
  children: ReactNode;
};

/** The place of some cards on Home, with the space under each. It takes no room while they draw nothing. */
export function Slot({ step, when = true, children }: SlotProps) {
  if (!when) return null;
  // The empty view brings the gap under the cards, and none while they draw nothing.
  const place = (
    <View style={layout.stack}>
      <FallsAlone>{children}</FallsAlone>
      <View />
    </View>
  );
  return step === undefined ? place : <Stagger index={step}>{place}</Stagger>;
}
