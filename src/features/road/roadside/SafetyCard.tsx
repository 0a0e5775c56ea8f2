/*
 * Puts a heading, some advice and a red button that dials the emergency number into one card. The
 * parent supplies both texts; pressing the button hands a `tel:` link to `followLink`.
 */
import { StyleSheet } from 'react-native';
import { followLink } from '@/core/links/followLink';
import { AppText, Button, Card, colors, Phone, spacing } from '@/kit';

const EMERGENCY_NUMBER = '911';
/**
 * Two equal stops, so the gradient comes out as one plain red.
 */
const RED = [colors.danger, colors.danger] as const;

/** Comes before everything else: who is hurt doesn't fill in forms. */
export function SafetyCard({ title, body }: { title: string; body: string }) {
  return (
    <Card style={styles.card}>
      <AppText variant="h3" color={colors.danger} role="heading">
        {title}
      </AppText>
      <AppText>{body}</AppText>
      <Button
        label={EMERGENCY_NUMBER}
        gradient={RED}
        trailingIcon={<Phone size={20} color={colors.onDark} />}
        onPress={() => followLink(`tel:${EMERGENCY_NUMBER}`)}
        testID="call-911"
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md, borderWidth: 1.5, borderColor: colors.danger } });
