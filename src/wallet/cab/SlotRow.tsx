import { useRouter } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';
import { query } from '@/core/api/address';
import { useTexts } from '@/i18n/i18n';
import { CirclePlus, colors } from '@/kit';
import type { UnitRef } from '../form/paperRecord';
import { PaperRow } from '../PaperRow';
import { ShowButton } from '../ShowButton';
import type { CabSlot } from './records';
import { cabBadge, cabDetail, cabTone, showsBadge } from './slots';

type SlotRowProps = { slot: CabSlot; unit: UnitRef; divider: boolean };

export function SlotRow({ slot, unit, divider }: SlotRowProps) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { type, status, required } = slot;
  const ulid = slot.document?.ulid;
  const isUrgent = status === 'expired' || (status === 'missing' && required);
  const add = () => router.navigate(`/wallet/new${query({ equipable: unit.ulid, equipableType: unit.type, type })}`);
  return (
    <PaperRow
      type={type}
      caption={cabDetail(slot, t, language)}
      look={isUrgent ? 'danger' : 'accent'}
      badge={showsBadge(slot) ? { tone: cabTone(slot), text: cabBadge(slot, t) } : null}
      onPress={ulid ? () => router.navigate({ pathname: '/wallet/[ulid]', params: { ulid } }) : add}
      end={ulid ? <ShowButton ulid={ulid} testID={`cab-show-${type}`} /> : <AddButton type={type} onPress={add} />}
      divider={divider}
      rowTestID={`cab-slot-${type}`}
      testID={`cab-open-${type}`}
    />
  );
}

function AddButton({ type, onPress }: { type: string; onPress: () => void }) {
  const { t } = useTexts();
  return (
    <Pressable
      role="button"
      aria-label={t('common.add')}
      onPress={onPress}
      style={({ pressed }) => [styles.add, pressed && styles.pressed]}
      testID={`cab-add-${type}`}
    >
      <CirclePlus size={20} color={colors.accentPurple} strokeWidth={2} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The icon ends where the row does.
  add: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', marginRight: -14 },
  pressed: { opacity: 0.6 },
});
