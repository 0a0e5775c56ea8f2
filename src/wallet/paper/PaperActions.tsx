/*
 * Offers the four things that can be done with a paper: view it, share a link to it, replace it or
 * delete it. Viewing is left to the caller, sharing goes through shareLink, replacing opens the
 * screen for a new paper, and deleting runs through useDeletePaper. While a deletion runs, a line
 * of text below the card says so.
 */
import { StyleSheet } from 'react-native';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  Eye,
  Link2,
  type LucideIcon,
  RotateCw,
  spacing,
  Touchable,
  Trash2,
  useOneAtATime,
  wholeWords,
} from '@/kit';
import type { WalletDocument } from '../records';
import { pagesUploadedWith } from './pages';
import { shareLink } from './shareLink';
import { useDeletePaper } from './useDeletePaper';

type PaperActionsProps = { paper: WalletDocument; pages: WalletDocument[]; onView: () => void };

export function PaperActions({ paper, pages, onView }: PaperActionsProps) {
  const { t } = useTexts();
  const router = useRouter();
  const share = useOneAtATime(() => shareLink(paper.ulid ?? '', t));
  // Of all pages shown, only those that came with this one are deleted: the front of a licence
  // takes its back along, while a permit goes alone. The screen closes only after the last page is
  // gone; after a failure it stays open.
  const [isDeleting, remove] = useDeletePaper(pagesUploadedWith(paper, pages), useCloseScreen());

  const { type, equipable } = paper;
  // Carries the type and unit over to the new paper. The driver's own paper has no unit, which
  // leaves both fields for it undefined. Nothing happens to the present paper here.
  const replaced = { type: type ?? 'other', equipable: equipable?.ulid, equipableType: equipable?.type };

  return (
    <>
      <Card style={styles.row}>
        <ActionButton icon={Eye} label={t('wallet.view')} onPress={onView} testID="doc-view" />
        <ActionButton icon={Link2} label={t('wallet.shareLink')} onPress={share} testID="doc-share" />
        <ActionButton
          icon={RotateCw}
          label={t('wallet.replace')}
          onPress={() => router.push({ pathname: '/wallet/new', params: replaced })}
          testID="doc-replace"
        />
        <ActionButton
          icon={Trash2}
          label={t('wallet.delete')}
          color={colors.danger}
          onPress={remove}
          testID="doc-delete"
        />
      </Card>
      {isDeleting ? (
        <AppText variant="caption" align="center" color={colors.muted}>
          {t('common.loading')}
        </AppText>
      ) : null}
    </>
  );
}

type ActionButtonProps = { icon: LucideIcon; label: string; color?: string; onPress: () => void; testID: string };

/**
 * The colour applies to the icon; the label follows it only for the danger colour and otherwise
 * stays in ink.
 */
function ActionButton({ icon: Icon, label, color = colors.accentPurple, onPress, testID }: ActionButtonProps) {
  return (
    <Touchable onPress={onPress} style={styles.action} testID={testID}>
      <Icon size={22} color={color} strokeWidth={2} />
      <AppText
        variant="caption"
        align="center"
        color={color === colors.danger ? color : colors.ink}
        {...wholeWords(label)}
      >
        {label}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: spacing.sm },
  action: { flex: 1, alignItems: 'center', gap: spacing.sm, minHeight: 48 },
});
