/*
 * Puts together the screen that adds a paper. One object from `usePaperForm` carries the values,
 * rules, errors and actions, and the sections share it, so a type chosen in one changes the pages
 * asked for in another. The save button in the header and the one at the end call the same
 * `submit` and are both barred while `canSend` is false. An error banner appears in the pages
 * section, and the sheet scrolls up to it.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, type ScrollView, StyleSheet } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  ContentSheet,
  colors,
  FormFields,
  Screen,
  spacing,
  TextField,
  Touchable,
  TouchMargin,
} from '@/kit';
import { DetailsSection } from './DetailsSection';
import { PagesSection } from './PagesSection';
import { Section } from './Section';
import { type PaperFormOptions, usePaperForm } from './usePaperForm';

/** The form that adds one paper, with its pages, to the wallet. */
export function NewPaper(options: PaperFormOptions) {
  const { t } = useTexts();
  const form = usePaperForm(options);
  // `isBusy` marks the fields as sending and spins the lower button; `canSend` alone decides
  // whether either button can be pressed.
  const { errors, isBusy, canSend, submit } = form;
  const scroll = useRef<ScrollView>(null);
  // What is wrong stands at the top, and the button at the end.
  useEffect(() => {
    // The effect hangs on the `errors` object and not on the banner's text, so a new object with
    // the same message scrolls up again after another failed try.
    if (errors.banner) scroll.current?.scrollTo({ y: 0, animated: true });
  }, [errors]);

  return (
    <Screen>
      <AppHeader
        title={t('wallet.newDocument')}
        onBack={useCloseScreen()}
        right={<SaveButton isBusy={!canSend} onPress={submit} />}
        aboveSheet
      />
      <ContentSheet variant="sheet" keyboardAware scrollRef={scroll}>
        <FormFields isSending={isBusy} style={styles.form}>
          <PagesSection form={form} />
          <DetailsSection form={form} />
          <Section title={t('wallet.section.notes')}>
            <TextField
              label={t('wallet.notesOptional')}
              value={form.values.notes}
              onChangeText={(notes) => form.set({ notes })}
              multiline
              inputStyle={styles.notes}
              testID="doc-notes"
            />
          </Section>
          <Button
            label={t('wallet.saveDocument')}
            onPress={submit}
            loading={isBusy}
            disabled={!canSend}
            testID="doc-submit-button"
          />
        </FormFields>
      </ContentSheet>
    </Screen>
  );
}

/**
 * The caller passes `!canSend` as `isBusy`, so the spinner, `aria-busy` and the disabled state
 * come and go together.
 */
function SaveButton({ isBusy, onPress }: { isBusy: boolean; onPress: () => void }) {
  const { t } = useTexts();
  return (
    <Touchable aria-label={t('common.save')} aria-busy={isBusy} disabled={isBusy} onPress={onPress} testID="doc-submit">
      {isBusy ? (
        <ActivityIndicator size={20} color={colors.onDark} />
      ) : (
        <AppText variant="bodyStrong" color={colors.onDark}>
          {t('common.save')}
        </AppText>
      )}
      <TouchMargin x={12} y={14} />
    </Touchable>
  );
}

/**
 * Android centres the text of a tall multiline input vertically unless `textAlignVertical` says
 * otherwise.
 */
const styles = StyleSheet.create({
  form: { gap: spacing.xl },
  notes: { minHeight: 60, textAlignVertical: 'top' },
});
