import { type ReactNode, useLayoutEffect } from 'react';
import { BackHandler, Modal } from 'react-native';
import { coverApp } from './cover';

/**
 * Covers the whole app, its open sheets included; the lock screen stands in one. A window of the system rises above
 * everything drawn in the screens, so a mere view would leave open sheets readable on top of it. The sheets stay below
 * with what was typed in them, and no other opens until the cover is gone.
 */
export function CoverWindow({ children }: { children: ReactNode }) {
  useLayoutEffect(coverApp, []);
  return (
    <Modal statusBarTranslucent navigationBarTranslucent onRequestClose={BackHandler.exitApp}>
      {children}
    </Modal>
  );
}
