/*
 * Shows four amounts as two pairs of cards: gross beside net, then the two per-mile rates.
 */
import { View } from 'react-native';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { amountOrDash, Card, layout } from '@/kit';
import { Figure } from '../Figure';
import type { PersonalInsights } from '../own/records';

export function MetricsRow({ insights }: { insights: PersonalInsights }) {
  // Net is worked out here and needs both figures. A gross of 5000 with expenses of 0 gives 5000,
  // but with expenses unknown it gives null and so a dash, not the whole gross.
  const { gross_cents: gross, expenses_total_cents: expenses } = insights;
  return (
    <>
      <View style={layout.pair}>
        <Tile label="insights.gross" cents={gross} />
        <Tile label="insights.net" cents={gross == null || expenses == null ? null : gross - expenses} />
      </View>
      <View style={layout.pair}>
        <Tile label="insights.rpm" cents={insights.rpm_cents} />
        <Tile label="insights.cpm" cents={insights.cpm_cents} />
      </View>
    </>
  );
}

/**
 * The test id comes from the text key, so `insights.net` becomes `insights-net`; renaming a key
 * also renames the id that tests look up.
 */
function Tile({ label, cents }: { label: TextKey; cents: number | null | undefined }) {
  const { t, language } = useTexts();
  return (
    <Card elevation="list" style={[layout.fill, layout.row]} testID={label.replace('.', '-')}>
      <Figure label={t(label)} value={amountOrDash(cents, language)} />
    </Card>
  );
}
