/*
 * Draws the Money tab as one of several segments picked by the session's mode. The screen owns the
 * chosen segment and the year, builds the tab strip once, and hands it down so that each segment
 * places it in its own header. The vault replaces the whole sheet, while the other segments share
 * one sheet with pull to refresh.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useSession } from '@/core/session/useSession';
import { InsightsPanel } from '@/features/books/insights/InsightsPanel';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, layout, NavyCard, PullToRefresh, Screen } from '@/kit';
import { BankVault } from './bank/vault/BankVault';
import { MoneyOverview } from './earnings/MoneyOverview';
import { SettlementsPanel } from './settlements/SettlementsPanel';
import { useSettlementLinks } from './settlements/useSettlementLinks';
import { MoneyTabs } from './shared/MoneyTabs';

const LABELS = {
  overview: 'money.overview',
  company: 'statements.listTitle',
  insights: 'insights.segment',
  vault: 'bank.transactionsTab',
} as const;

type Segment = keyof typeof LABELS;

/**
 * The tuple type demands at least one segment per mode, so segments[0] below is never undefined.
 * The first entry is also the default: overview for a company, insights for a personal account.
 */
const SEGMENTS: Record<'company' | 'personal', [Segment, ...Segment[]]> = {
  company: ['overview', 'company', 'vault'],
  personal: ['insights', 'vault'],
};

/** The Money tab outside the office view. */
export function DriverActivityScreen() {
  const { t } = useTexts();
  // The add button pushes /expenses/new in both modes. The test expects somebody without
  // memberships to arrive at /personal/expense-new, so that switch happens outside this screen.
  const router = useRouter();
  const segments = SEGMENTS[useSession().mode];
  const links = useSettlementLinks();
  const pull = usePullRefresh();
  const [chosen, setChosen] = useState(segments[0]);
  const [year, setYear] = useState<number>();
  // The choice is kept while the mode lacks it, and comes back with its mode.
  const shown = segments.includes(chosen) ? chosen : segments[0];

  const options = segments.map((value) => ({ value, label: t(LABELS[value]) }));
  const tabs = <MoneyTabs tone="dark" options={options} value={shown} onChange={setChosen} />;
  // The year lives here because overview and settlements unmount each other. Picking a year in one
  // and moving to the other keeps it; undefined means that none has been picked yet.
  const ofYear = { tabs, year, onYearChange: setYear };
  return (
    <Screen>
      <AppHeader
        title={t('activity.title')}
        right={<AddButton label={t('expenses.new')} onPress={() => router.push('/expenses/new')} testID="money-add" />}
      />
      {shown === 'vault' ? (
        <BankVault tabs={tabs} />
      ) : (
        <ContentSheet underTabBar contentStyle={layout.stack} refreshControl={<PullToRefresh {...pull} />}>
          {shown === 'overview' ? <MoneyOverview {...ofYear} onOpenSettlements={() => setChosen('company')} /> : null}
          {shown === 'company' ? <SettlementsPanel {...ofYear} {...links} /> : null}
          {shown === 'insights' ? (
            <>
              <NavyCard header={tabs} />
              <InsightsPanel />
            </>
          ) : null}
        </ContentSheet>
      )}
    </Screen>
  );
}
