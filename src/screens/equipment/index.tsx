/*
 * Lists the user's equipment, either the active units or the archived ones. One flag picks the
 * list, its heading and the look of the header's toggle. Those who may manage equipment also get
 * that toggle and a floating add button, which first asks for a truck or a trailer and then opens
 * the form for it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useCapabilities } from '@/core/session/capabilities';
import { EquipmentList } from '@/features/equipment/list/EquipmentList';
import { useEquipmentList } from '@/features/equipment/list/useEquipmentList';
import type { UnitType } from '@/features/equipment/records';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Archive,
  ArchiveRestore,
  Button,
  ContentSheet,
  colors,
  IconButton,
  PullToRefresh,
  Screen,
  spacing,
  useBusy,
  useOneAtATime,
} from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';

/** Room under the last card for the button that floats there. */
const BUTTON_ROOM = 88;

export default function EquipmentScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const { canManageEquipment } = useCapabilities();
  const [archived, setArchived] = useState(false);
  // Asked again with the other value when the toggle is pressed, so one hook serves both lists.
  const list = useEquipmentList(archived);
  // The spinner follows the refresh started by a pull, not every load of the list.
  const [refreshing, refresh] = useBusy(list.refresh);

  const openForm = (type: UnitType) => router.push({ pathname: '/equipment/new', params: { type } });
  // Shared by the floating button and the list's onAdd, so both go through the same guard. Cancel
  // has no handler and leaves the user on the list.
  const add = useOneAtATime(() =>
    askDialog({
      title: t('equipment.add'),
      buttons: [
        { text: t('equipment.trucks'), onPress: () => openForm('truck') },
        { text: t('equipment.trailers'), onPress: () => openForm('trailer') },
        { text: t('common.cancel'), style: 'cancel' },
      ],
    }),
  );

  // The sheet's bottom padding must leave the last card clear of the floating button: with an
  // inset of 34 it is 34 + 88 = 122. Without the right to manage there is no button, and the usual
  // screen spacing is added to the inset instead. The list then gets no onAdd either, so it cannot
  // offer what the screen withholds.
  return (
    <Screen>
      <AppHeader
        title={t('equipment.title')}
        onBack={useCloseScreen()}
        aboveSheet
        right={
          canManageEquipment && (
            <IconButton
              icon={archived ? ArchiveRestore : Archive}
              label={t(archived ? 'equipment.listActive' : 'equipment.listArchived')}
              color={colors.onDark}
              size={22}
              onPress={() => setArchived(!archived)}
              style={styles.toggle}
              testID="toggle-archived"
            />
          )
        }
      />
      <ContentSheet
        variant="sheet"
        contentStyle={{ gap: spacing.lg, paddingBottom: bottom + (canManageEquipment ? BUTTON_ROOM : spacing.screen) }}
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
      >
        {archived ? (
          <AppText variant="h3" role="heading" color={colors.accentPurple} testID="archived-heading">
            {t('equipment.listArchived')}
          </AppText>
        ) : null}
        <EquipmentList list={list} archived={archived} onAdd={canManageEquipment ? add : undefined} />
      </ContentSheet>
      {canManageEquipment ? (
        <View style={[styles.floating, { bottom: bottom + spacing.screen }]}>
          <Button label={t('equipment.add')} onPress={add} testID="equipment-add" />
        </View>
      ) : null}
    </Screen>
  );
}

/**
 * The floating style has no bottom of its own, as that depends on the safe area and is added while
 * rendering. The toggle's negative margins let it take up less room in the header than its own
 * size.
 */
const styles = StyleSheet.create({
  toggle: { marginRight: -12, marginVertical: -2 },
  floating: { position: 'absolute', left: spacing.screen, right: spacing.screen },
});
