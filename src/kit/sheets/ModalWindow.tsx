import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useReducedMotion } from '@/platform/ui/motion';
import { layout } from '../theme/layout';
import { useIsCovered } from './cover';
import { GuardedModal } from './GuardedModal';

type ModalWindowProps = {
  visible: boolean;
  /** The system's back key. */
  onClose: () => void;
  /** Lets the system slide the window in from below. */
  slides?: boolean | undefined;
  fades?: boolean | undefined;
  title?: string | undefined;
  children?: ReactNode;
};

/**
 * A transparent window over the screen, which gives way to the keyboard. While the app is covered (locked) an open one
 * is hidden but keeps what was typed in it, and a new one waits.
 */
export function ModalWindow({ visible, onClose, slides = false, fades = false, title, children }: ModalWindowProps) {
  const isCovered = useIsCovered();
  const isReduced = useReducedMotion();
  const [{ isOpen, openings }, setWindow] = useState({ isOpen: false, openings: 0 });
  const entrance = (slides && 'slide') || (fades && 'fade') || 'none';
  const mayOpen = visible && (isOpen || !isCovered);
  if (mayOpen !== isOpen) setWindow({ isOpen: mayOpen, openings: openings + (mayOpen ? 1 : 0) });
  // Most windows of a screen are never opened.
  if (openings === 0) return null;
  return (
    <GuardedModal
      // A browser stacks windows by the age of their elements, so each opening gets new ones.
      key={openings}
      visible={isOpen}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isReduced ? 'none' : entrance}
      onClose={onClose}
      aria-label={title}
    >
      <GestureHandlerRootView style={isCovered ? styles.hidden : layout.fill} aria-hidden={isCovered}>
        <KeyboardAvoidingView behavior="padding" style={layout.fill}>
          {children}
        </KeyboardAvoidingView>
      </GestureHandlerRootView>
    </GuardedModal>
  );
}

const styles = StyleSheet.create({
  hidden: { flex: 1, opacity: 0 },
});
