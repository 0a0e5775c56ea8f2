/*
 * Draws one saved statement as a row with its employer, period, net pay and origin, and hands the
 * address of its first file to openWebPage when the row is pressed.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, FileText, formatDate, IconTile, layout, MoneyText, Touchable } from '@/kit';
import { openWebPage } from '../openWebPage';
import type { PersonalStatement } from '../own/records';

/** Opens the statement's first page, where it has one. */
export function StatementVaultCard({ statement }: { statement: PersonalStatement }) {
  const { t, language } = useTexts();
  // Undefined when files is missing or empty. The card is then disabled, so a press can't reach
  // openWebPage without an address.
  const url = statement.files?.[0]?.url;
  // Any source other than 'linked' gets the neutral badge and the manual text.
  const isLinked = statement.source === 'linked';
  return (
    <Touchable disabled={!url} onPress={() => openWebPage(url)} testID="vault-card">
      <Card elevation="list" style={layout.row}>
        <IconTile icon={FileText} />
        <View style={layout.texts}>
          <AppText variant="bodyStrong" numberOfLines={1}>
            {statement.employer_name}
          </AppText>
          <AppText variant="caption">
            {`${formatDate(statement.period_start, language)} – ${formatDate(statement.period_end, language)}`}
          </AppText>
        </View>
        <View style={layout.end}>
          <MoneyText cents={statement.net_cents} />
          <Badge tone={isLinked ? 'info' : 'neutral'} style={{ alignSelf: 'flex-end' }}>
            {t(isLinked ? 'vault.linked' : 'vault.manual')}
          </Badge>
        </View>
      </Card>
    </Touchable>
  );
}
