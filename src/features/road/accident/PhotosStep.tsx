/*
 * Offers one card for each kind in ACCIDENT_PHOTO_KINDS, in that order, and hands on the whole
 * form, since the cards both read and change it.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText } from '@/kit';
import { PhotoKindCard } from './PhotoKindCard';
import { ACCIDENT_PHOTO_KINDS } from './records';
import type { AccidentForm } from './useAccidentReport';

export function PhotosStep({ form }: { form: AccidentForm }) {
  const { t } = useTexts();
  return (
    <>
      <AppText>{t('accident.photosHint')}</AppText>
      {ACCIDENT_PHOTO_KINDS.map((kind) => (
        <PhotoKindCard key={kind} kind={kind} form={form} />
      ))}
    </>
  );
}
