/*
 * Shows the pages of a paper in a list that is swiped sideways and snaps to one page at a time. It
 * first measures the room it has, then gives each page exactly that size and reports the index of
 * the page in view to its parent, which hands it back as the current one. A page that can't be
 * drawn as a picture shows its name instead, with a button to open the file if the phone has a
 * copy.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, FileText, layout, spacing } from '@/kit';
import { documentTypeLabel } from '../documentTypes';
import { localUriFor, type WalletCache, type WalletDocument } from '../records';
import { PagePicture } from './PagePicture';

type PaperPagerProps = {
  pages: WalletDocument[];
  /** The page that is shown first, and again once the phone has been turned. */
  current: number;
  wallet: WalletCache;
  /**
   * Called many times during one swipe, often with the same index. At a width of 400 an offset of
   * 500 gives 1.25 and so page 1, and 620 gives 1.55 and so page 2. Pulling the list beyond its
   * ends can give an index that no page has, which the receiver must bear.
   */
  onShow: (index: number) => void;
  /** For a file that only another app can show. */
  onOpenFile: () => void;
};

/** One page at a time, as large as the room there is. */
export function PaperPager({ pages, current, wallet, onShow, onOpenFile }: PaperPagerProps) {
  const { t } = useTexts();
  // Zero until the first layout. The list waits for a real width, because page size, offsets and
  // the reported index are all reckoned from it. The width is also the list's key: a turned phone
  // gets a new list that starts at the current page, where the old one would keep an offset that
  // no longer fits.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  return (
    <View style={layout.fill} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} testID="viewer-stage">
      {width > 0 ? (
        <FlatList
          key={width}
          horizontal
          pagingEnabled
          data={pages}
          keyExtractor={({ ulid }, index) => ulid ?? String(index)}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          initialScrollIndex={current}
          initialNumToRender={1}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
          // A browser reports no end of a swipe.
          onScroll={({ nativeEvent }) => onShow(Math.round(nativeEvent.contentOffset.x / width))}
          scrollEventThrottle={16}
          renderItem={({ item }) => (
            <View style={[styles.page, { width, height }]} testID={`viewer-page-${item.ulid}`}>
              <PagePicture page={item} wallet={wallet} fit="contain" testID="viewer-image">
                <FileText size={72} color={colors.muted} strokeWidth={1.4} />
                <AppText variant="h3" align="center">
                  {item.original_name || documentTypeLabel(item.type, t)}
                </AppText>
                {localUriFor(wallet, item.ulid) ? (
                  <Button
                    variant="secondary"
                    fullWidth={false}
                    label={t('wallet.openFile')}
                    onPress={onOpenFile}
                    style={styles.open}
                  />
                ) : (
                  <AppText align="center">{t('wallet.shareUnavailableTitle')}</AppText>
                )}
              </PagePicture>
            </View>
          )}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: spacing.screen, padding: spacing.xl },
  open: { alignSelf: 'center' },
});
