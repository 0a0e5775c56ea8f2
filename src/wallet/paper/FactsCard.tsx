/*
 * Shows the head of a paper, with its icon, name and at most one badge, and below it a row for
 * each fact. What the badge and the facts say is settled by badgeOf and factsOf; the card only
 * lays it out. A paper whose original name is missing or empty goes by the label of its type. The
 * rows are keyed by their label, so no two facts of a paper may share one.
 */
import { StyleSheet, View } from 'react-native';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, IconTile, layout, spacing } from '@/kit';
import { documentIcon, documentTypeLabel } from '../documentTypes';
import type { WalletDocument } from '../records';
import { badgeOf, factsOf } from './facts';

export function FactsCard({ paper }: { paper: WalletDocument }) {
  const { t, language } = useTexts();
  const Icon = documentIcon(paper.type);
  // Null for a paper that has neither an expiry status nor the source "dqf"; the head then ends
  // with the name.
  const badge = badgeOf(paper, t, useToday());
  return (
    <Card testID="doc-meta">
      <View style={styles.head}>
        <IconTile icon={Icon} color={colors.accentPurple} background={colors.indigoTint} />
        <AppText variant="cardTitle" numberOfLines={1} style={layout.fill}>
          {paper.original_name || documentTypeLabel(paper.type, t)}
        </AppText>
        {badge ? (
          <View>
            <Badge tone={badge.tone}>{badge.text}</Badge>
          </View>
        ) : null}
      </View>
      {factsOf(paper, t, language).map(({ label, value }) => (
        <View key={label} style={styles.fact}>
          <AppText variant="caption" color={colors.muted}>
            {label}
          </AppText>
          <AppText variant="label" align="right" numberOfLines={3} style={layout.fill}>
            {value}
          </AppText>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingBottom: spacing.md },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.screen,
    paddingVertical: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
});
