import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, radius } from '../theme/tokens';
import { ModalWindow } from './ModalWindow';

type SheetWindowProps = {
  visible: boolean;
  /** The user taps beside the sheet or uses the system's back key. */
  onClose: () => void;
  closeLabel?: string | undefined;
  /** Of the area beside the sheet. */
  scrimTestID?: string | undefined;
  title?: string | undefined;
  style: StyleProp<ViewStyle>;
  testID?: string | undefined;
  children?: ReactNode;
};

/** A sheet that the system slides in from below, over the dimmed screen. */
export function SheetWindow({
  visible,
  onClose,
  closeLabel,
  scrimTestID,
  title,
  style,
  testID,
  children,
}: SheetWindowProps) {
  return (
    <ModalWindow visible={visible} onClose={onClose} title={title} slides>
      <Pressable role="button" aria-label={closeLabel} onPress={onClose} testID={scrimTestID} style={styles.scrim} />
      <View style={[styles.sheet, style]} testID={testID}>
        {children}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  // Reaches under the sheet's round corners.
  scrim: { flex: 1, marginBottom: -radius.sheet, backgroundColor: colors.scrim },
  sheet: {
    maxHeight: '85%',
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.surface,
  },
});
