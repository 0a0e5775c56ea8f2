/*
 * Shows one of two faces, decided by whether a receipt is held. Without one, a dashed panel offers
 * the camera and the library, with an error beneath; with one, a thumbnail stands beside the state
 * of its reading. Nothing is kept here: photo, state and error come in as props, taps go out
 * through the callbacks, and the face changes when the owner passes new props.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Camera,
  CheckCircle2,
  colors,
  FormError,
  Images,
  Info,
  type LucideIcon,
  layout,
  radius,
  Sparkles,
  spacing,
  Thumbnails,
  Touchable,
  useOneAtATime,
} from '@/kit';
import type { PickedImage } from '@/media/picked';
import type { ReceiptScanState } from './receiptScan';
import type { PhotoSources } from './usePhoto';

type ReceiptCardProps = PhotoSources & {
  receipt: PickedImage | null;
  /**
   * Shown beside a photo only; while there is no receipt it has no effect.
   */
  scan: ReceiptScanState;
  /**
   * Only changes the hint in the empty panel; `useExpenseForm` is what refuses to save without a
   * photo.
   */
  required: boolean;
  error?: string | undefined;
  onRemove: () => void;
};

/** Asks for the photo of the receipt, then tells what became of its reading. */
export function ReceiptCard({ receipt, scan, required, error, onCamera, onLibrary, onRemove }: ReceiptCardProps) {
  const { t } = useTexts();
  // This branch has no place for `error`: `useExpenseForm` clears the receipt's error as soon as a
  // photo arrives.
  if (receipt) {
    return (
      <View style={layout.row}>
        <Thumbnails photos={[receipt]} size={80} onRemove={onRemove} testID="receipt" />
        <ScanStatus scan={scan} />
      </View>
    );
  }
  return (
    <View style={[styles.panel, error ? { borderColor: colors.danger } : null]}>
      <View style={layout.pair}>
        <Sparkles size={22} color={colors.accentPurple} />
        <View style={layout.texts}>
          <AppText variant="cardTitle">{t('expenses.form.snapTitle')}</AppText>
          <AppText variant="caption">
            {t(required ? 'expenses.form.snapHintRequired' : 'expenses.form.snapHint')}
          </AppText>
        </View>
      </View>
      <View style={styles.sources}>
        <Source icon={Camera} label={t('documents.camera')} onPress={onCamera} isFilled testID="receipt-camera" />
        <Source icon={Images} label={t('documents.library')} onPress={onLibrary} testID="receipt-library" />
      </View>
      <FormError text={error} />
    </View>
  );
}

type SourceProps = { icon: LucideIcon; label: string; onPress: () => unknown; isFilled?: boolean; testID: string };

/**
 * A filled button has a purple ground, so its icon and label switch from purple to the colour for
 * dark grounds.
 */
function Source({ icon: Icon, label, onPress, isFilled = false, testID }: SourceProps) {
  const color = isFilled ? colors.onDark : colors.accentPurple;
  return (
    <Touchable onPress={useOneAtATime(onPress)} style={[styles.source, isFilled && styles.filled]} testID={testID}>
      <Icon size={17} color={color} />
      <AppText variant="label" color={color} style={{ flexShrink: 1 }}>
        {label}
      </AppText>
    </Touchable>
  );
}

/**
 * A failed reading keeps the title of an attached photo, because the receipt stays in the form;
 * the reason stands below it.
 */
function ScanStatus({ scan }: { scan: ReceiptScanState }) {
  const { t } = useTexts();
  const check = <CheckCircle2 size={18} color={colors.success} />;
  // Looked up by status, so a new status in `ReceiptScanState` needs an entry here before the
  // types pass.
  const { icon, title, color } = {
    idle: { icon: check, title: t('expenses.form.attached'), color: colors.ink },
    reading: {
      icon: <ActivityIndicator size={18} color={colors.accentPurple} />,
      title: t('expenses.form.reading'),
      color: colors.ink,
    },
    filled: { icon: check, title: t('expenses.form.filled'), color: colors.success },
    failed: { icon: <Info size={18} color={colors.muted} />, title: t('expenses.form.attached'), color: colors.ink },
  }[scan.status];
  // A reading ends a while after the photo was taken; the polite live region lets a screen reader
  // tell the new state without interrupting.
  return (
    <View style={layout.texts} aria-live="polite">
      <View style={layout.rowSm}>
        {icon}
        <AppText variant="bodyStrong" color={color} style={layout.fill}>
          {title}
        </AppText>
      </View>
      {scan.status === 'filled' ? <AppText variant="caption">{t('expenses.form.filledHint')}</AppText> : null}
      {scan.status === 'failed' ? (
        <AppText variant="caption">{t(`expenses.form.scanFailed.${scan.reason}`)}</AppText>
      ) : null}
    </View>
  );
}

/**
 * `flex: 1` shares the row evenly between the two sources, and `minHeight` lets a button grow when
 * its label wraps.
 */
const styles = StyleSheet.create({
  panel: {
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
    borderRadius: radius.card,
  },
  sources: { flexDirection: 'row', gap: spacing.sm },
  source: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    borderWidth: 1.5,
    borderColor: colors.accentPurple,
    borderRadius: radius.button,
  },
  filled: { backgroundColor: colors.accentPurple },
});
