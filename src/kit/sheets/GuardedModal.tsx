import { useEffect, useState } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { WINDOW_PAUSE_MS } from '@/platform/ui/controls';

/**
 * The system's window, which at first takes neither a touch nor the back key: the second tap of a pair was meant for what
 * stood there before, and must not answer what the first one has opened.
 */
export function GuardedModal({
  onClose,
  children,
  ...window
}: Omit<ModalProps, 'onRequestClose'> & { onClose(): void }) {
  const [isNew, setIsNew] = useState(WINDOW_PAUSE_MS > 0);
  useEffect(() => {
    const timer = setTimeout(() => setIsNew(false), WINDOW_PAUSE_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Modal {...window} onRequestClose={() => isNew || onClose()}>
      {children}
      {/* Only touches end on it: a screen reader and a keyboard press what lies below. */}
      {isNew ? <View collapsable={false} style={StyleSheet.absoluteFill} testID="late-taps" /> : null}
    </Modal>
  );
}
