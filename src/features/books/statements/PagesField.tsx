/*
 * Shows a statement's photos with a tile to add another: a tap opens the camera, a long press the
 * library. The photos live in the form's values, and both adding and removing go through `change`,
 * which drops the reading in the same update.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Camera, colors, FormError, layout, radius, Thumbnails, Touchable, useOneAtATime } from '@/kit';
import type { PickedImage } from '@/media/picked';
import { usePhoto } from '../form/usePhoto';
import { NO_READING } from './statementValues';
import type { StatementFormState } from './useStatementForm';

/**
 * Shared by the thumbnails and the add tile, so that they line up.
 */
const SIZE = 76;

/** The photos of a statement. Any change forgets their reading, which would save other pages than those shown. */
export function PagesField({ form }: { form: StatementFormState }) {
  const { t } = useTexts();
  // The error about pages shows only while there are none; the first photo brings the hint back,
  // whatever `errors` still holds.
  const { values, set, errors } = form;
  // Works on the pages at the moment of the update, so a photo that arrives late doesn't undo
  // another change.
  const change = (changed: (pages: PickedImage[]) => PickedImage[]) =>
    set(({ pages }) => ({ pages: changed(pages), ...NO_READING }));
  const { onCamera, onLibrary } = usePhoto('statement', values, set, (page) => change((pages) => [...pages, page]));
  const addFrom = useOneAtATime((source: () => Promise<void>) => source());
  // Finds the photo by identity and not by position, so the one that was shown goes even if the
  // list has shifted meanwhile.
  const remove = (position: number) => change((pages) => pages.filter((page) => page !== values.pages[position]));

  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('vault.pages')}</AppText>
      <Thumbnails photos={values.pages} size={SIZE} onRemove={remove} testID="statement-page">
        <Touchable
          aria-label={t('vault.addPage')}
          onPress={() => addFrom(onCamera)}
          onLongPress={() => addFrom(onLibrary)}
          style={styles.add}
          testID="statement-add-page"
        >
          <Camera size={26} color={colors.accentPurple} />
        </Touchable>
      </Thumbnails>
      {errors.pages && values.pages.length === 0 ? (
        <FormError text={errors.pages} />
      ) : (
        <AppText variant="caption">{t('vault.addPageHint')}</AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  add: {
    width: SIZE,
    height: SIZE,
    borderRadius: radius.cardSm,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
  },
});
