/*
 * Draws a job as a pressable card of text: the title, then the company with its mark, then the pay
 * and the terms. It keeps no state and fetches nothing, and the press is the caller's to handle.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, dotted, spacing, Touchable } from '@/kit';
import { VerifiedMark } from '../cards/badges';
import { Location, Note, Title } from '../cards/pieces';
import { jobPayLabel } from '../labels';
import type { JobRow } from '../records';

/** A job in words only. No screen shows it yet. */
export function JobBoardCard({ row, onPress }: { row: JobRow; onPress: () => void }) {
  const { t, language } = useTexts();
  // An empty label is turned into null below, because React Native doesn't allow a bare string in
  // a View. A job with only an upper pay of 85 cents reads $0.85.
  const pay = jobPayLabel(row, t, language);
  return (
    <Touchable onPress={onPress} pressedOpacity={0.9}>
      <Card elevation="list" style={styles.card}>
        <Title text={row.title} />
        <View style={styles.line}>
          <Note text={row.company_name} />
          {row.seller_verified ? <VerifiedMark /> : null}
        </View>
        <View style={styles.line}>
          {pay ? (
            <AppText variant="label" color={colors.accentPurple}>
              {pay}
            </AppText>
          ) : null}
          <Note text={dotted(row.driver_type, row.equipment)} />
          <Location text={row.states?.join(', ')} />
        </View>
      </Card>
    </Touchable>
  );
}

/**
 * The lines wrap, so a long list of states moves down instead of squeezing the pay beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
});
