/*
 * Shows the rows of usePersonalStatements as a chart, a filter by employer and a list of cards,
 * with the actions for adding a statement above the cards. The chosen employer drives both views:
 * buildStatementChart narrows the rows to it, the chart gets the result from oldest to newest, and
 * the cards show the same statements in reverse. The actions stay on the screen even when there
 * are no rows.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Badge, Button, Card, ChoiceChips, colors, EmptyState, FileText, LinkCard, layout, Mail } from '@/kit';
import { useStatementInbox } from '../inbox/inbox';
import { usePersonalStatements } from '../own/lists';
import { buildStatementChart } from './rules';
import { StatementVaultCard } from './StatementVaultCard';
import { VaultChart } from './VaultChart';

/** The latest pay statements of an owner-operator, and the ways to add one. No screen shows it yet. */
export function StatementVault() {
  const { t } = useTexts();
  const { read, rows } = usePersonalStatements();
  // An empty string stands for all employers and is also the value of the first chip. The choice
  // isn't reset when its employer disappears from the rows, only overridden while it is missing.
  const [chosen, setChosen] = useState('');
  // The chosen employer's only statement may have been removed from the outbox.
  const employer = rows.some(({ employer_name }) => employer_name === chosen) ? chosen : '';
  // The limit of eight is applied after the filter, while employers comes from all rows, so the
  // other chips stay when one is chosen.
  const { visible, employers } = buildStatementChart(rows, employer);
  return (
    <View style={layout.stack}>
      <Unread read={read} title="vault.error" />
      {read.data && rows.length === 0 ? (
        <Card>
          <EmptyState
            icon={<FileText size={24} color={colors.muted} />}
            title={t('vault.empty')}
            message={t('vault.emptyHint')}
          />
        </Card>
      ) : null}
      {rows.length > 0 ? <VaultChart statements={visible} employer={employer} /> : null}
      {employers.length > 1 ? (
        <ChoiceChips
          options={[
            { value: '', label: t('vault.allEmployers') },
            ...employers.map((value) => ({ value, label: value })),
          ]}
          value={employer}
          onChange={setChosen}
        />
      ) : null}
      <EntryActions />
      {[...visible].reverse().map((statement) => (
        <FallsAlone key={statement.ulid}>
          <StatementVaultCard statement={statement} />
        </FallsAlone>
      ))}
    </View>
  );
}

function EntryActions() {
  const { t } = useTexts();
  const router = useRouter();
  // Zero until the inbox has been read, so the badge appears only for a known count.
  const waiting = useStatementInbox().data?.needs_action ?? 0;
  return (
    <>
      <Button label={t('vault.add')} onPress={() => router.push('/personal/statement-new')} />
      <LinkCard
        icon={<Mail size={20} color={colors.accentPurple} />}
        style={{ backgroundColor: colors.indigoTint }}
        title={t('vault.inbox.entry')}
        caption={t('vault.inbox.entryHint')}
        right={waiting > 0 ? <Badge tone="warning">{waiting}</Badge> : null}
        onPress={() => router.push('/personal/inbox')}
      />
    </>
  );
}
