/*
 * Draws a tick box with any content beside it. It keeps no state: a press reports the opposite of
 * `checked`, and the tick changes once the parent passes the new value.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Check, colors } from '@/kit';

type CheckboxProps = { checked: boolean; onChange: (checked: boolean) => void; children: ReactNode; testID?: string };

/**
 * The whole row is pressable, so a tap on plain text beside the box toggles it too.
 */
export function Checkbox({ checked, onChange, children, testID }: CheckboxProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      testID={testID}
      style={styles.row}
    >
      <View style={[styles.box, checked && styles.ticked]}>
        {checked ? <Check size={15} color={colors.onDark} strokeWidth={3} /> : null}
      </View>
      <View style={styles.text}>{children}</View>
    </Pressable>
  );
}

/**
 * `flex: 1` lets long text wrap beside the box, which stays at the first line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: 6,
  },
  ticked: { borderColor: colors.accentPurple, backgroundColor: colors.accentPurple },
  text: { flex: 1 },
});
