/*
 * Shows the tile at the caller's position in a modal window, with arrows to its neighbours, its
 * state and its capture notes. The position belongs to the caller: arrows only ask for another one
 * through `onMove`, and closing goes through `onClose`. The content exists only while a position
 * is set, so each opening mounts it afresh and fades it in, whereas moving between photos doesn't.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  ChevronLeft,
  ChevronRight,
  colors,
  IconButton,
  type LucideIcon,
  layout,
  ModalWindow,
  radius,
  spacing,
  X,
} from '@/kit';
import { openDocument } from '../documents/openDocument';
import { PhotoImage } from './PhotoImage';
import { captureNotes, photoState } from './photoNotes';
import type { PhotoTile } from './photoTiles';

type ViewerProps = {
  tiles: PhotoTile[];
  onMove: (position: number) => void;
  onClose: () => void;
  onAdd: () => void;
};

/** One photo over the whole screen. A position of null keeps the viewer closed. */
export function PhotoViewer({ position, ...viewer }: ViewerProps & { position: number | null }) {
  return (
    <ModalWindow visible={position !== null} onClose={viewer.onClose}>
      {position === null ? null : <OpenViewer position={position} {...viewer} />}
    </ModalWindow>
  );
}

function OpenViewer({ position, tiles, onMove, onClose, onAdd }: ViewerProps & { position: number }) {
  const { t } = useTexts();
  const { top, bottom } = useSafeAreaInsets();
  // Undefined when the list has become shorter than the position, for instance while a sent photo
  // has left the queue and the load is still being read. The window then stays open with just its
  // two buttons.
  const tile = tiles[position];
  const add = () => {
    // Closes first, so that the modal window isn't left open over whatever `onAdd` leads to.
    onClose();
    onAdd();
  };
  // The key on `ShownPhoto` remounts it for each tile. Without it, a file that failed to show as a
  // picture would pass its failed state on to the next photo.
  return (
    <Animated.View
      entering={FadeIn.duration(150)}
      style={[styles.overlay, { paddingTop: top + spacing.sm, paddingBottom: bottom + spacing.screen }]}
      testID="photo-viewer"
    >
      <RoundButton icon={X} label={t('common.done')} onPress={onClose} style={styles.close} />
      {tile ? <ShownPhoto key={tile.key} tile={tile} position={position} total={tiles.length} onMove={onMove} /> : null}
      <Button variant="secondary" label={t('loads.photos.add')} onPress={add} style={styles.add} />
    </Animated.View>
  );
}

type ShownPhotoProps = { tile: PhotoTile; position: number; total: number; onMove: (position: number) => void };

function ShownPhoto({ tile, position, total, onMove }: ShownPhotoProps) {
  const { t, language } = useTexts();
  // Starts out hopeful and turns false once the image reports an error. It mirrors the state
  // inside `PhotoImage`, which draws the sign, because the button to open the file is drawn here.
  const [isPicture, setIsPicture] = useState(true);
  // Positions count from 0 and labels from 1: the arrow from position 0 to 1 is labelled with page
  // 2.
  const goTo = (target: number) => ({
    label: t('documents.previewPage', { n: target + 1 }),
    onPress: () => onMove(target),
  });
  // The button to open a file is for uploaded ones that can't be drawn; a queued one gets just the
  // sign. The arrows stop at the ends: of three photos, position 0 has only the next arrow and
  // position 2 only the previous one.
  return (
    <>
      <View style={styles.stage}>
        <PhotoImage uri={tile.uri} fit="contain" onError={() => setIsPicture(false)} style={layout.fill} />
        {isPicture || tile.queued ? null : (
          <Button
            variant="secondary"
            fullWidth={false}
            label={t('loads.row.view')}
            onPress={() => openDocument(tile.uri)}
            style={styles.openFile}
          />
        )}
        {position > 0 ? <RoundButton icon={ChevronLeft} {...goTo(position - 1)} style={styles.previous} /> : null}
        {position < total - 1 ? <RoundButton icon={ChevronRight} {...goTo(position + 1)} style={styles.next} /> : null}
      </View>
      <View style={styles.notes}>
        <AppText variant="bodyStrong" color={colors.onDark} align="center">
          {photoState(tile, position, total, t, language)}
        </AppText>
        {captureNotes(tile, t, language).map((line) => (
          <AppText key={line} variant="caption" color={colors.onDarkMuted} align="center">
            {line}
          </AppText>
        ))}
      </View>
    </>
  );
}

type RoundButtonProps = { icon: LucideIcon; label: string; onPress: () => void; style: object };

/**
 * The caller's style comes last, so it can place the button and also override the round look.
 */
const RoundButton = ({ style, ...button }: RoundButtonProps) => (
  <IconButton {...button} size={24} color={colors.onDark} style={[styles.round, style]} />
);

const styles = StyleSheet.create({
  overlay: { flex: 1, gap: spacing.md, backgroundColor: '#070b17' },
  close: { alignSelf: 'flex-end', marginRight: spacing.md },
  stage: { flex: 1, justifyContent: 'center' },
  openFile: { position: 'absolute', alignSelf: 'center', top: '58%' },
  previous: { position: 'absolute', left: spacing.sm },
  next: { position: 'absolute', right: spacing.sm },
  round: { borderRadius: radius.full, backgroundColor: 'rgba(7,11,23,0.55)' },
  // As tall as the longest notes, so that the photo keeps its size from one to the next.
  notes: { minHeight: 96, gap: 2, paddingHorizontal: spacing.screen },
  add: { marginHorizontal: spacing.screen },
});
