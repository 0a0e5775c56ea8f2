import type { ReactNode } from 'react';
import { spacing } from '../theme/tokens';
import { SheetWindow } from './SheetWindow';
import { useBottomInset } from './useBottomInset';

type BottomSheetProps = {
  /** The caller's: the sheet never hides itself. */
  visible: boolean;
  onClose: () => void;
  /** What a tap beside the sheet does, for assistive technology. */
  closeLabel?: string | undefined;
  testID?: string | undefined;
  /** Content that may outgrow 85 % of the window, with larger text and over the keyboard, has to scroll by itself. */
  children?: ReactNode;
};

/** A panel from below for a form, a list or a choice. */
export function BottomSheet({ visible, onClose, closeLabel, testID, children }: BottomSheetProps) {
  const bottom = useBottomInset();
  return (
    <SheetWindow
      visible={visible}
      onClose={onClose}
      closeLabel={closeLabel}
      testID={testID}
      style={{ paddingHorizontal: spacing.screen, paddingTop: spacing.lg, paddingBottom: Math.max(bottom, 16) }}
    >
      {children}
    </SheetWindow>
  );
}
