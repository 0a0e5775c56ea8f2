/*
 * Fills the screen with the pages of one paper, below a bar with its type and above the buttons
 * that share the page in view as a file or as a link. The page in view is kept here by its ulid:
 * the pager reports an index, this turns it into a ulid, and title, dots and both buttons follow
 * from that. Pages are taken anew from the wallet on each render, so they may change while the
 * viewer is open.
 */
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, EmptyState, IconButton, layout, radius, spacing, useBusy, X } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { documentTypeLabel } from '../documentTypes';
import { localUriFor, type WalletCache } from '../records';
import { PaperPager } from './PaperPager';
import { pagesOf } from './pages';
import { sharePage } from './shareFile';
import { shareLink } from './shareLink';

/** As many as one line has room for; beyond that the number at the top says it all. */
const MOST_DOTS = 20;

type PaperViewerProps = { ulid: string; wallet: WalletCache; onClose: () => void };

/** A paper as an officer gets to see it: nothing but its pages, as large as the screen. */
export function PaperViewer({ ulid, wallet, onClose }: PaperViewerProps) {
  const { t } = useTexts();
  const insets = useSafeAreaInsets();
  // A ulid and not an index, so that the same page stays in view when a refreshed wallet has pages
  // added or removed before it.
  const [shownUlid, setShownUlid] = useState(ulid);
  // Empty once the wallet has no document with this ulid. An empty state then takes the place of
  // the pager, and the page below is undefined.
  const pages = pagesOf(wallet.items, ulid);
  // A page that has left the wallet is found at -1, which becomes 0: the viewer falls back to the
  // first page.
  const current = Math.max(
    0,
    pages.findIndex((page) => page.ulid === shownUlid),
  );
  const page = pages[current];
  // Gives the title its type. The pages of a paper all have the same type, so swiping changes only
  // the count.
  const opened = pages.find((candidate) => candidate.ulid === ulid);

  // An empty ulid counts as missing here, too, and the link is then made for the page that the
  // viewer was opened with.
  const [isSharing, share] = useBusy(() => shareLink(page?.ulid || ulid, t));
  // Used by the share button and by the pager for files that it can't draw. The sharing is awaited
  // inside the try, as a failure would otherwise pass by the catch and the user would hear
  // nothing.
  const shareCopy = async () => {
    const uri = localUriFor(wallet, page?.ulid);
    try {
      if (page && uri) return await sharePage(page, uri, t);
    } catch {
      // The system has emptied the cache folder since the last look.
    }
    // Reached without a page, without a copy on the phone, or when sharing the copy has failed.
    showDialog({ title: t('wallet.shareUnavailableTitle'), message: t('wallet.shareUnavailableBody') });
  };

  // The second of three pages adds "2/3" to the title; a single page adds nothing.
  const count = pages.length > 1 ? `  ·  ${current + 1}/${pages.length}` : '';
  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom + spacing.screen }]}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.bar}>
        <AppText variant="h3" numberOfLines={1} style={layout.fill} role="heading">
          {documentTypeLabel(opened?.type, t) + count}
        </AppText>
        <IconButton
          icon={X}
          label={t('common.done')}
          size={24}
          color={colors.ink}
          onPress={onClose}
          testID="viewer-close"
        />
      </View>
      {pages.length > 0 ? (
        <PaperPager
          pages={pages}
          current={current}
          wallet={wallet}
          onShow={(index) => setShownUlid(pages[index]?.ulid ?? shownUlid)}
          onOpenFile={shareCopy}
        />
      ) : (
        <View style={[layout.fill, styles.empty]} testID="viewer-stage">
          <EmptyState title={t('wallet.shareUnavailableTitle')} message={t('wallet.shareUnavailableBody')} />
        </View>
      )}
      {pages.length > 1 && pages.length <= MOST_DOTS ? (
        <View style={styles.dots} aria-hidden testID="viewer-dots">
          {pages.map((each, index) => (
            <View key={each.ulid ?? index} style={[styles.dot, index === current && styles.current]} />
          ))}
        </View>
      ) : null}
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          label={t('wallet.shareFile')}
          onPress={shareCopy}
          style={layout.fill}
          testID="share-file"
        />
        <Button
          label={t('wallet.shareLink')}
          onPress={share}
          loading={isSharing}
          style={layout.fill}
          testID="share-link"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: spacing.md, backgroundColor: colors.surface },
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.screen, paddingRight: spacing.xs },
  empty: { justifyContent: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: colors.hairline3 },
  current: { width: 22, backgroundColor: colors.accentPurple },
  buttons: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: spacing.screen },
});
