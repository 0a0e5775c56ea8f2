/*
 * Shows one unit of equipment and lets the user swipe to others without leaving the screen. The
 * route gives the first unit; after that, local state says which one is shown, and the page's read
 * follows it. The header's title and actions menu come from the unit that was read.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useTextParams } from '@/core/screen/useTextParams';
import { unitTitle } from '@/features/equipment/labels';
import { UnitActionsMenu } from '@/features/equipment/page/UnitActionsMenu';
import { DetailSkeleton, UnitBody } from '@/features/equipment/page/UnitBody';
import { useUnitPage } from '@/features/equipment/page/useUnitPage';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, PullToRefresh, Screen } from '@/kit';

/** Opened with the unit's `type` where that is known, and with `section=depreciation` to open its costs. */
export default function EquipmentDetailScreen() {
  const params = useTextParams('ulid', 'type', 'section');
  // A notification may lead from one unit's page to another's without a new screen.
  return <UnitPage key={params.ulid} {...params} />;
}

function UnitPage({ ulid, type, section }: Record<'ulid' | 'type' | 'section', string>) {
  const { t } = useTexts();
  // Only the first unit comes from the params. A swipe changes this state and not the route, so
  // back still leaves the screen in one step; a new ulid in the route resets it through the key
  // set above.
  const [shown, setShown] = useState({ ulid, type });
  // Called with the shown unit, not the route's, or a swipe would have no effect.
  const { own, pagerUnits, error, isPending, retry } = useUnitPage(shown.ulid, shown.type);
  // Used only while there is no unit to show, so a unit already held is not replaced by an error.
  // The units in the pager share one type, which is why a swipe reports just a ulid and the type
  // is taken over from the current unit.
  const missing = isPending ? <DetailSkeleton /> : <FailedCard error={error} onRetry={retry} />;
  return (
    <Screen>
      <AppHeader
        title={own ? unitTitle(own, t) : t('equipment.title')}
        onBack={useCloseScreen()}
        right={own && <UnitActionsMenu own={own} />}
      />
      <ContentSheet keyboardAware contentStyle={layout.stack} refreshControl={<PullToRefresh {...usePullRefresh()} />}>
        {own ? (
          <UnitBody
            own={own}
            pagerUnits={pagerUnits}
            onSwapUnit={(swiped) => setShown({ ulid: swiped, type: own.type })}
            opensCosts={section === 'depreciation'}
          />
        ) : (
          missing
        )}
      </ContentSheet>
    </Screen>
  );
}
