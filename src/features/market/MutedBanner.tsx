import { StyleSheet } from 'react-native';
import { AppText, Card, colors, layout, MicOff, spacing } from '@/kit';

/** Says that the server won't let this account publish or write for now. */
export const MutedBanner = ({ text }: { text: string }) => (
  <Card elevation="none" role="alert" style={styles.banner}>
    <MicOff size={20} color={colors.danger} />
    <AppText variant="label" color={colors.danger} style={layout.fill}>
      {text}
    </AppText>
  </Card>
);

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, backgroundColor: colors.dangerBg },
});
