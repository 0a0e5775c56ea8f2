import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, FormError, layout, Thumbnails } from '@/kit';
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
  const source = { variant: 'secondary', style: { flexGrow: 1 } } as const;
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('expenses.receipt')}</AppText>
      <FormError text={error} />
      <View style={[layout.rowSm, layout.wrapping]}>
        {receipt ? (
          <Thumbnails photos={[receipt]} size={96} onRemove={onRemove} testID="receipt" />
        ) : (
          <>
            <Button {...source} label={t('documents.camera')} onPress={onCamera} testID="receipt-camera" />
            <Button {...source} label={t('documents.library')} onPress={onLibrary} testID="receipt-library" />
          </>
        )}
      </View>
    </View>
  );
}
