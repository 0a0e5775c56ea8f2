/*
 * Shows a picture in a fading `ModalWindow` for as long as the caller passes a `source`. The
 * viewer has no state of its own: a tap, the close button and the back key merely call `onClose`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { Picture } from '@/platform/ui/Picture';
import { IconButton } from '../buttons/IconButton';
import { X } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, radius, spacing } from '../theme/tokens';
import { ModalWindow } from './ModalWindow';

type PictureViewerProps = {
  /** Null keeps the viewer closed. */
  source: { uri: string; headers?: Record<string, string> } | null;
  /**
   * The caller must answer by setting `source` to null, or the viewer stays open.
   */
  onClose: () => void;
};

/** One picture, whole, over the screen. A tap anywhere closes it. */
export function PictureViewer({ source, onClose }: PictureViewerProps) {
  const { t } = useTexts();
  // The window reaches under the status bar, so the close button is moved down by this inset.
  const { top } = useSafeAreaInsets();
  // The backdrop is not `accessible`, as it would otherwise merge with its children and hide the
  // close button from a screen reader.
  return (
    <ModalWindow visible={source !== null} onClose={onClose} fades>
      <Pressable accessible={false} onPress={onClose} style={styles.backdrop} testID="picture-viewer">
        {source ? <Picture {...source} fit="contain" style={layout.fill} /> : null}
        <IconButton
          icon={X}
          size={24}
          color={colors.onDark}
          label={t('common.close')}
          onPress={onClose}
          style={[styles.close, { top: top + spacing.sm }]}
        />
      </Pressable>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: '#070b17' },
  close: { position: 'absolute', right: spacing.md, borderRadius: radius.full, backgroundColor: 'rgba(70,76,95,0.75)' },
});
