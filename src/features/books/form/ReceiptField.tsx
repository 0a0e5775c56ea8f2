/*
 * Shows the held photo with a way to remove it, or the buttons to take or choose one. The error
 * stands above both, so it can be seen with or without a photo. The photo belongs to the owner,
 * which hears of a removal through `onRemove`.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, FormError, layout, Thumbnails } from '@/kit';
import { PhotoButtons } from '@/media/PhotoButtons';
import type { PickedImage } from '@/media/picked';
import type { PhotoSources } from './usePhoto';

type ReceiptFieldProps = PhotoSources & {
  receipt: PickedImage | null;
  error?: string | undefined;
  onRemove: () => void;
};

/** The photo of a receipt that is kept and not read. */
export function ReceiptField({ receipt, error, onCamera, onLibrary, onRemove }: ReceiptFieldProps) {
  const { t } = useTexts();
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('expenses.receipt')}</AppText>
      <FormError text={error} />
      {receipt ? (
        <Thumbnails photos={[receipt]} size={96} onRemove={onRemove} testID="receipt" />
      ) : (
        <PhotoButtons onCamera={onCamera} onLibrary={onLibrary} testID="receipt" />
      )}
    </View>
  );
}
