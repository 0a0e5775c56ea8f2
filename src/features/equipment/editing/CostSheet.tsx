/*
 * Lays out a bottom sheet with a heading, an explanation and the caller's fields, above buttons
 * for removing and finishing. It keeps no state: the caller opens it by rendering it and has to
 * stop rendering it to close it. "Done" and the sheet's own ways of closing end in the same
 * `onClose`, so saving is up to the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, colors, FieldRow, FormError, FormFields, spacing, TextLink } from '@/kit';

type CostSheetProps = {
  title: string;
  explain: string;
  /** "Done", a tap beside the sheet, or the back key. There is no cancel: closing saves. */
  onClose: () => void;
  /**
   * Without it there is no remove button, as for a cost that has nothing to delete yet.
   */
  onDelete?: (() => void) | undefined;
  /**
   * Falls back to the general text for removing a cost.
   */
  deleteLabel?: string;
  /** The way out when what was typed can't be saved. */
  onDiscard?: (() => void) | undefined;
  /**
   * Shown only together with `onDiscard`, and not while `isBusy`.
   */
  error?: string | undefined;
  /**
   * While true, the remove button is disabled, "Done" shows that it is loading, and the way to
   * discard is hidden, so that typed values aren't dropped in the middle of a request.
   */
  isBusy: boolean;
  children: ReactNode;
};

/** The sheet in which a unit's costs are edited. It is open for as long as it is drawn. */
export function CostSheet(props: CostSheetProps) {
  const { title, explain, onClose, onDelete, deleteLabel, onDiscard, error, isBusy, children } = props;
  const { t } = useTexts();
  return (
    <BottomSheet visible onClose={onClose} closeLabel={t('common.close')} testID="cost-sheet">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText variant="cardTitle" role="heading">
          {title}
        </AppText>
        <AppText variant="caption">{explain}</AppText>
        <FormFields isSending={isBusy} style={styles.fields}>
          {children}
        </FormFields>
      </ScrollView>
      {onDiscard && !isBusy ? (
        <View style={styles.failure}>
          <FormError text={error} style={styles.error} />
          <TextLink
            role="button"
            variant="bodyStrong"
            color={colors.danger}
            onPress={onDiscard}
            style={styles.discard}
            testID="cost-sheet-discard"
          >
            {t('equipment.costs.discard')}
          </TextLink>
        </View>
      ) : null}
      <FieldRow>
        {onDelete ? (
          <Button
            variant="secondary"
            label={deleteLabel ?? t('equipment.costs.remove')}
            onPress={onDelete}
            disabled={isBusy}
            testID="cost-sheet-remove"
          />
        ) : null}
        <Button label={t('common.done')} onPress={onClose} loading={isBusy} testID="cost-sheet-done" />
      </FieldRow>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingBottom: spacing.screen },
  fields: { gap: spacing.md },
  failure: { paddingBottom: spacing.sm },
  error: { textAlign: 'center' },
  discard: { padding: spacing.sm },
});
