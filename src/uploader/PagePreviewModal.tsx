/*
 * Shows pages full screen, one at a time, with tools to turn, move, retake and remove them. The
 * pages belong to the caller: each change goes out through a callback and comes back as new
 * `pages`, while only the chosen place and the running rotation are kept here. The outer component
 * mounts the inner one just while it is open, so every opening begins afresh at `openAt`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ArrowLeft,
  ArrowRight,
  Button,
  colors,
  type LucideIcon,
  layout,
  ModalWindow,
  Plus,
  RotateCw,
  radius,
  spacing,
  Touchable,
  useBins,
  X,
} from '@/kit';
import type { PickedImage } from '@/media/picked';
import { Picture } from '@/platform/ui/Picture';

type PreviewProps = {
  pages: PickedImage[];
  /** Shows the strip of all pages and their order. */
  isMultiPage: boolean;
  /** Indexes are places in `pages`. */
  onRemove: (index: number) => void;
  /**
   * Retaking and rotating get the page itself and not its place, because they take time and places
   * may shift meanwhile.
   */
  onRetake: (page: PickedImage) => void;
  onAddPage: () => void;
  /**
   * Has to resolve even if turning fails: the rotate button stays off until then.
   */
  onRotate: (page: PickedImage) => Promise<void>;
  onMove: (from: number, to: number) => void;
  onClose: () => void;
};

type Props = PreviewProps & {
  /** The page to begin with; null keeps the preview closed. */
  openAt: number | null;
};

export function PagePreviewModal({ openAt, ...preview }: Props) {
  // Place 0 is a page like any other, hence the comparison with null. Running out of pages closes
  // the window too.
  const isOpen = openAt !== null && preview.pages.length > 0;
  return (
    <ModalWindow visible={isOpen} onClose={preview.onClose}>
      {isOpen ? <PagePreview openAt={openAt} {...preview} /> : null}
    </ModalWindow>
  );
}

function PagePreview({ openAt, pages, isMultiPage, ...on }: PreviewProps & { openAt: number }) {
  const { t } = useTexts();
  const insets = useSafeAreaInsets();
  // `openAt` counts only at mounting; a later change of it does not move the reader.
  const [chosen, setChosen] = useState(openAt);
  const [isRotating, setRotating] = useState(false);
  const tapBin = useBins(pages.length);
  const last = pages.length - 1;
  // Removing the last page leaves `chosen` past the end. With 3 pages and place 2 chosen, a
  // removal makes `last` 1, and page 1 is shown. Use `shown` for everything that refers to the
  // page on view.
  const shown = Math.min(chosen, last);
  const page = pages[shown];
  // With no pages `last` is -1 and finds nothing. This return has to stay below the hooks, which
  // must run on every render.
  if (!page) return null;

  // Off while it runs, so that a second tap cannot turn the same old picture again.
  const rotate = async () => {
    setRotating(true);
    await on.onRotate(page);
    setRotating(false);
  };
  // Follows the page to its new place, so it stays on view: moving page 1 later calls `onMove(1,
  // 2)` and chooses 2. The arrows are off at the first and last page, which keeps `to` within the
  // list.
  const move = (to: number) => {
    on.onMove(shown, to);
    setChosen(to);
  };

  return (
    <Animated.View
      entering={FadeIn.duration(150)}
      style={[styles.overlay, { paddingTop: insets.top + spacing.sm, paddingBottom: insets.bottom + spacing.screen }]}
    >
      <View style={styles.bar}>
        <AppText variant="h3" color={colors.onDark}>
          {isMultiPage ? t('upload.pageOf', { n: shown + 1, total: pages.length }) : ''}
        </AppText>
        <Tool icon={X} label={t('common.done')} onPress={on.onClose} />
      </View>
      <Picture key={page.uri} uri={page.uri} fit="contain" style={layout.fill} />
      <View style={styles.tools}>
        {isMultiPage ? (
          <Tool icon={ArrowLeft} label={t('upload.moveEarlier')} isOff={shown === 0} onPress={() => move(shown - 1)} />
        ) : null}
        <Tool icon={RotateCw} label={t('upload.rotate')} isOff={isRotating} onPress={rotate} />
        {isMultiPage ? (
          <Tool
            icon={ArrowRight}
            label={t('upload.moveLater')}
            isOff={shown === last}
            onPress={() => move(shown + 1)}
          />
        ) : null}
      </View>
      {isMultiPage ? (
        <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.thumbnails}>
          {pages.map(({ uri }, index) => (
            <Touchable
              key={uri}
              aria-label={t('documents.previewPage', { n: index + 1 })}
              aria-selected={index === shown}
              onPress={() => setChosen(index)}
              style={[styles.thumbnail, index === shown && styles.shown]}
            >
              <Picture uri={uri} style={styles.picture} />
            </Touchable>
          ))}
          <Touchable aria-label={t('documents.addPage')} onPress={on.onAddPage} style={[styles.thumbnail, styles.add]}>
            <Plus size={24} color={colors.onDark} />
          </Touchable>
        </ScrollView>
      ) : null}
      <View style={styles.buttons}>
        <Button
          label={t('documents.retake')}
          variant="secondary"
          onPress={() => on.onRetake(page)}
          style={layout.fill}
        />
        <Button
          label={t('documents.remove')}
          variant="secondary"
          onPress={() => tapBin(() => on.onRemove(shown))}
          style={layout.fill}
        />
      </View>
    </Animated.View>
  );
}

type ToolProps = { icon: LucideIcon; label: string; isOff?: boolean; onPress: () => unknown };

/**
 * Has no visible text, so the label is what a screen reader says. `isOff` both fades the tool and
 * blocks its press.
 */
function Tool({ icon: Icon, label, isOff = false, onPress }: ToolProps) {
  return (
    <Touchable aria-label={label} disabled={isOff} onPress={onPress} style={[styles.tool, isOff && styles.off]}>
      <Icon size={22} color={colors.onDark} />
    </Touchable>
  );
}

/**
 * Each thumbnail has a border of the same width, transparent until chosen, so marking one does not
 * shift its picture. The strip may neither grow nor shrink, which leaves the free height to the
 * large picture.
 */
const styles = StyleSheet.create({
  thumbnails: { gap: spacing.sm },
  overlay: { flex: 1, gap: spacing.md, paddingHorizontal: spacing.screen, backgroundColor: colors.ink },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tools: { flexDirection: 'row', justifyContent: 'center', gap: spacing.xl },
  tool: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.35 },
  strip: { flexGrow: 0, flexShrink: 0 },
  thumbnail: {
    width: 52,
    height: 68,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.iconTile,
    overflow: 'hidden',
  },
  shown: { borderColor: colors.onDark },
  add: { alignItems: 'center', justifyContent: 'center', borderColor: colors.onDarkFaint, borderStyle: 'dashed' },
  picture: { width: '100%', height: '100%' },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
