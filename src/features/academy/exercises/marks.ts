import { StyleSheet } from 'react-native';
import { colors } from '@/kit';

/** What an answer looks like once it is known whether it is right. */
export const marks = StyleSheet.create({
  right: { borderColor: colors.success, backgroundColor: colors.successBg },
  wrong: { borderColor: colors.danger2, backgroundColor: colors.dangerBg },
});
