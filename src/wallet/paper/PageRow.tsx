/*
 * Lays the pages of a paper out as a horizontal row of square tiles, marks the shown one with a
 * thicker border and reports the ulid of a tile that is pressed. The list is told the place of
 * each tile in advance, which lets it jump to the shown page without drawing those before it.
 */
import { useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { colors, FileText, radius, spacing, Touchable } from '@/kit';
import type { WalletCache, WalletDocument } from '../records';
import { PagePicture } from './PagePicture';

const SIZE = 110;
/**
 * A tile with the margin to its right. The layout and the scroll offset both count in this step,
 * so the tile's width and margin in the styles must stay in line with it: the third page starts at
 * 2 * STEP.
 */
const STEP = SIZE + spacing.md;

/**
 * The shown page is looked up by identity, so it must be one of the very objects in the list of
 * pages, not an equal copy.
 */
type PageRowProps = {
  pages: WalletDocument[];
  /** The one that the row brings into view. */
  shown: WalletDocument;
  wallet: WalletCache;
  onOpen: (ulid: string) => void;
};

/** The pages of a paper side by side. Under "other" they can be many, so that the row draws only those in view. */
export function PageRow({ pages, shown, wallet, onOpen }: PageRowProps) {
  const { t } = useTexts();
  const row = useRef<FlatList>(null);
  return (
    <FlatList
      ref={row}
      horizontal
      data={pages}
      keyExtractor={({ ulid }, index) => ulid ?? String(index)}
      getItemLayout={(_, index) => ({ length: STEP, offset: STEP * index, index })}
      onLayout={() => row.current?.scrollToOffset({ offset: STEP * pages.indexOf(shown), animated: false })}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      renderItem={({ item, index }) => (
        <Touchable
          aria-label={t('documents.previewPage', { n: index + 1 })}
          onPress={() => onOpen(item.ulid ?? '')}
          style={[styles.tile, item === shown && styles.shown]}
          testID={`doc-page-${item.ulid}`}
        >
          <PagePicture page={item} wallet={wallet} fit="cover">
            <FileText size={34} color={colors.muted} strokeWidth={1.6} />
          </PagePicture>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  tile: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: spacing.md,
    borderWidth: 1,
    borderColor: colors.hairline,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  shown: { borderWidth: 2, borderColor: colors.accentPurple },
});
