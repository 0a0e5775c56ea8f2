/*
 * Shows one paper of an agreement with its title and, once it is signed, a control that fetches
 * the signed copy and shares it. An unsigned paper gets a short note instead and can't be pressed.
 * The busy state belongs to the row, so sharing one paper doesn't block the others.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, FileText, layout, spacing, Touchable, TouchMargin, useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { shareSignedDocument } from './personalData';
import type { PersonalDocument } from './records';

type DocumentRowProps = { document: PersonalDocument; divider: boolean };

/** A paper of the agreement; its signed copy can be handed to another app. */
export function DocumentRow({ document: { key, title, signed }, divider }: DocumentRowProps) {
  const { t } = useTexts();
  // The catch sits inside the work given to `useBusy`, so a failed download or share ends in a
  // dialog instead of a rejected promise that nobody handles.
  const [isSharing, share] = useBusy(() =>
    shareSignedDocument(key).catch(() =>
      showDialog({ title: t('personalData.docErrorTitle'), message: t('personalData.docErrorBody') }),
    ),
  );
  // While sharing runs, the control is disabled and a spinner takes the place of its label, so a
  // second tap can't start the same download again. The minimum height keeps signed and unsigned
  // rows alike.
  return (
    <View style={[styles.row, divider && layout.ruleBelow]}>
      <FileText size={18} color={colors.muted} strokeWidth={2} />
      <AppText variant="label" style={layout.fill}>
        {title}
      </AppText>
      {signed ? (
        <Touchable disabled={isSharing} onPress={share} testID={`doc-${key}`}>
          {isSharing ? (
            <ActivityIndicator size="small" color={colors.accentPurple} />
          ) : (
            <AppText variant="label" color={colors.accentPurple}>
              {t('personalData.signedCopy')}
            </AppText>
          )}
          <TouchMargin x={spacing.md} y={spacing.md} />
        </Touchable>
      ) : (
        <AppText variant="caption">{t('personalData.notReady')}</AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
});
