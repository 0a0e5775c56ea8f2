/*
 * Offers the actions on a unit in a dialog: edit, share its papers, archive or unarchive, and
 * delete. The dialog answers with the position of the chosen button, which picks the entry of
 * actions to run. The button is disabled while useBusy reports the dialog or its action as
 * running, and a rejection from either ends in showFailure.
 */
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { colors, EllipsisVertical, IconButton, useBusy } from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';
import { useWallet } from '@/wallet/queries';
import { unitTitle } from '../labels';
import { useArchiveTrailer, useArchiveTruck, useDeleteTrailer, useDeleteTruck } from '../mutations';
import type { OwnUnit } from '../records';
import { shareUnitPapers } from './shareUnitPapers';

/** The three dots in the unit page's header. */
export function UnitActionsMenu({ own }: { own: OwnUnit }) {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const wallet = useWallet();
  const { ulid, is_archived } = own.unit;
  // The hooks of both types are called on every render, because React needs the same hooks in the
  // same order; own.type then picks the pair to use.
  const { archive, remove } = {
    truck: { archive: useArchiveTruck(ulid), remove: useDeleteTruck() },
    trailer: { archive: useArchiveTrailer(ulid), remove: useDeleteTrailer() },
  }[own.type];

  // Wallet data that is already loaded is used as it is. Otherwise throwOnError turns a failed
  // read into a rejection, so that showFailure tells of it instead of the share silently doing
  // nothing.
  async function share() {
    // A wallet that couldn't be read is not an empty one.
    const papers = wallet.data ?? (await wallet.refetch({ throwOnError: true })).data;
    if (papers) await shareUnitPapers(papers, ulid, unitTitle(own, t), t);
  }

  async function deleteUnit() {
    const isSure = await askToConfirm({
      title: t('equipment.deleteConfirmTitle'),
      message: t('equipment.deleteConfirmBody'),
      action: t('equipment.actions.delete'),
    });
    // The screen closes only after the delete has succeeded; a failed one leaves the page open.
    if (isSure) await remove.mutateAsync(ulid).then(close);
  }

  // The order must match the dialog's buttons. Cancel comes last, at position 4, where this list
  // has no entry, so it runs nothing; a button put in front would shift the actions.
  const actions = [
    {
      text: t('equipment.actions.edit'),
      run: () => router.push({ pathname: '/equipment/new', params: { type: own.type, ulid } }),
    },
    { text: t('equipment.actions.share'), run: share },
    {
      text: t(is_archived ? 'equipment.actions.unarchive' : 'equipment.actions.archive'),
      run: () => archive.mutateAsync(!is_archived),
    },
    { text: t('equipment.actions.delete'), style: 'destructive' as const, run: deleteUnit },
  ];
  const [isBusy, open] = useBusy(() =>
    askDialog({
      title: t('equipment.actions.title'),
      buttons: [...actions, { text: t('common.cancel'), style: 'cancel' }],
    })
      .then(async (chosen) => chosen !== null && actions[chosen]?.run())
      .catch(showFailure),
  );

  return (
    <IconButton
      icon={EllipsisVertical}
      label={t('equipment.actions.title')}
      color={colors.onDark}
      size={22}
      onPress={open}
      disabled={isBusy}
      style={{ marginRight: -14, marginVertical: -2 }}
      testID="unit-actions"
    />
  );
}
