/*
 * Shows a unit's depreciation method with a button to edit it, or an invitation to add one, and
 * opens the editor in the same card. The query result decides between a failure card, a
 * placeholder and the real content. Adding is held to a stricter standard than editing, because an
 * outdated empty answer could hide a profile that exists.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEarlierWrite } from '@/core/api/useEarlierWrite';
import { whyNotNewest } from '@/core/api/useRecordToEdit';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, layout, Skeleton, spacing } from '@/kit';
import type { UnitType } from '../records';
import { DepreciationEditor } from './DepreciationEditor';
import { depreciationKeys, useDepreciation } from './depreciation';
import { methodLabel, type ProfileDraft } from './profile';

/** A unit's depreciation profile. Nothing can be added before it has been read: that might make a second one. */
export function DepreciationSection({ equipableType, unitUlid }: { equipableType: UnitType; unitUlid: string }) {
  const { t } = useTexts();
  const read = useDepreciation(equipableType, unitUlid);
  const { data, isFetching, refetch } = read;
  const isWaiting = useEarlierWrite(depreciationKeys.unit(unitUlid), read);
  // The draft lives here because the editor unmounts when it closes. Opening again spreads the old
  // state, so `left` is passed back in.
  const [editor, setEditor] = useState<{ isOpen: boolean; left?: ProfileDraft }>({ isOpen: false });
  // Undefined both before the first answer and for an empty list; the check of `data` below
  // separates the two.
  const profile = data?.[0];
  const offersAdd = !profile && !editor.isOpen;

  const failure = whyNotNewest(read);
  // With a profile to show or an editor open, a failed refetch doesn't replace the card.
  if (failure && offersAdd) return <FailedCard error={failure} onRetry={refetch} />;
  // A refetch alone brings up the placeholder only where adding would be offered, so it doesn't
  // take an open editor away.
  if (!data || isWaiting || (isFetching && offersAdd)) {
    return (
      <Card style={layout.stack}>
        <Skeleton width="45%" height={16} />
        <Skeleton height={38} />
      </Card>
    );
  }
  // A profile stored without a method is shown as straight line, the same default that
  // profileDraft uses.
  const summary = profile ? (
    <AppText variant="bodyStrong">{methodLabel(t, profile.method ?? 'straight_line')}</AppText>
  ) : (
    <AppText variant="caption">{t('depreciation.empty')}</AppText>
  );
  return (
    <Card style={layout.stack} testID="depreciation">
      <View style={layout.row}>
        <View style={styles.texts}>
          <AppText variant="cardTitle" role="heading" aria-level={3}>
            {t('depreciation.title')}
          </AppText>
          {editor.isOpen ? null : summary}
        </View>
        {editor.isOpen ? null : (
          <Button
            variant="secondary"
            fullWidth={false}
            label={t(profile ? 'common.edit' : 'depreciation.add')}
            onPress={() => setEditor({ ...editor, isOpen: true })}
            testID="depreciation-edit"
          />
        )}
      </View>
      {editor.isOpen ? (
        <DepreciationEditor
          unit={{ type: equipableType, ulid: unitUlid }}
          profile={profile}
          left={editor.left}
          onClose={(left) => setEditor({ isOpen: false, left })}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: spacing.xs },
});
