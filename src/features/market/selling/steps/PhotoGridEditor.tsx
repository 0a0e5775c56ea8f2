/*
 * Draws a listing's photos as square cells in a wrapping grid, with buttons to move or remove each
 * one and a tile to add more. It holds no photos of its own: a tap is reported to the parent as a
 * position in `photos`, and the grid changes once the parent passes a new array. Order carries
 * meaning, because position 0 gets the cover badge, so moving another photo to the front also
 * changes the cover.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChevronLeft,
  ChevronRight,
  colors,
  IconButton,
  ImagePlus,
  radius,
  spacing,
  Touchable,
  Trash2,
  useBins,
} from '@/kit';
import { ON_PHOTO, Photo } from '../../cards/photos';
import type { GridPhoto } from '../wizard/subject';

type PhotoGridEditorProps = {
  photos: GridPhoto[];
  /**
   * The add tile shows only while `photos.length < max`: with a max of 10, nine photos leave it in
   * place and ten hide it. A longer array is still drawn in full.
   */
  max: number;
  onAdd: () => void;
  onRemove: (position: number) => void;
  /**
   * -1 moves towards the cover, 1 towards the end. The outer buttons are disabled, so with three
   * photos position 0 is never reported with -1, nor position 2 with 1.
   */
  onMove: (position: number, step: -1 | 1) => void;
  header?: ReactNode;
};

/** A listing's photos in three columns; the first is the cover. */
export function PhotoGridEditor({ photos, max, onAdd, onRemove, onMove, header }: PhotoGridEditorProps) {
  const { t } = useTexts();
  const tapBin = useBins(photos.length);
  return (
    <>
      {header}
      <View style={styles.grid}>
        {photos.map(({ key, uri }, position) => (
          <View key={key} style={styles.cell} testID="wizard-photo">
            <View style={styles.square}>
              <Photo uri={uri} />
              {position === 0 ? (
                <AppText variant="badge" color={colors.onDark} style={styles.cover}>
                  {t('market.my.cover')}
                </AppText>
              ) : null}
            </View>
            <View style={styles.buttons}>
              <IconButton
                icon={ChevronLeft}
                label={t('market.my.moveLeft')}
                disabled={position === 0}
                onPress={() => onMove(position, -1)}
                style={styles.button}
              />
              <IconButton
                icon={ChevronRight}
                label={t('market.my.moveRight')}
                disabled={position === photos.length - 1}
                onPress={() => onMove(position, 1)}
                style={styles.button}
              />
              <IconButton
                icon={Trash2}
                size={17}
                color={colors.danger}
                label={t('market.my.removePhoto')}
                onPress={() => tapBin(() => onRemove(position))}
                style={styles.button}
              />
            </View>
          </View>
        ))}
        {photos.length < max ? (
          <View style={styles.cell}>
            <Touchable onPress={onAdd} style={[styles.square, styles.add]} testID="wizard-add-photo">
              <ImagePlus size={24} color={colors.accentPurple} />
              <AppText variant="label" color={colors.accentPurple}>
                {t('market.my.addPhoto')}
              </AppText>
            </Touchable>
          </View>
        ) : null}
      </View>
    </>
  );
}

/**
 * The negative margin cancels the outer half of the cells' padding, so photos line up with the
 * content around the grid while neighbours stay `spacing.md` apart. Only `rowGap` is set: three
 * cells already take 99.99% of the width, and a column gap would push the third onto the next
 * line.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.sm, marginHorizontal: -spacing.md / 2 },
  cell: { width: '33.33%', paddingHorizontal: spacing.md / 2 },
  square: { aspectRatio: 1, overflow: 'hidden', borderRadius: radius.cardSm },
  cover: {
    position: 'absolute',
    top: 6,
    left: 6,
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: radius.badge,
    backgroundColor: ON_PHOTO,
  },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, width: 'auto' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.accentPurple,
    backgroundColor: colors.surface,
  },
});
