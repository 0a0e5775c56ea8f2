/*
 * Keeps all that the driver enters in one object and hands it to onSend once. Seal and trailer
 * codes are normalized as they are typed. The seal fields show only for kinds about seals, but
 * switching to another kind merely hides them: their values stay in the entries, so whoever
 * receives these has to drop them.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Camera, ChoiceChips, colors, layout, spacing, TextField } from '@/kit';
import { normalizeCode } from '../stops/normalizeCode';
import { EXCEPTION_KINDS, type ExceptionEntries, isAboutSeal } from './exceptionReport';

const LONGEST_NOTE = 1000;

type ExceptionFormProps = { initial: ExceptionEntries; onSend: (entries: ExceptionEntries) => void };

/** Everything is optional: what the driver has no time to write, the photos show. */
export function ExceptionForm({ initial, onSend }: ExceptionFormProps) {
  const { t } = useTexts();
  // Holds on to the first object, so that a parent passing a new one on a later render doesn't
  // make the form look edited.
  const [untouched] = useState(initial);
  const [entries, setEntries] = useState(initial);
  // A ref changes at once, whereas a state would still read false for a second press before the
  // next render.
  const isSent = useRef(false);
  // Compared by identity: each change makes a new object, so typing a letter and deleting it still
  // counts as unsaved work.
  useUnsavedWork(entries !== untouched);

  // Merges into the latest entries, so two changes before a render don't undo each other.
  const set = (changes: Partial<ExceptionEntries>) => setEntries((current) => ({ ...current, ...changes }));
  const code = (name: 'expectedSeal' | 'foundSeal' | 'trailer') => ({
    value: entries[name],
    // The field shows the normalized value straight away: "x y9" turns into "XY9".
    onChangeText: (text: string) => set({ [name]: normalizeCode(text) }),
    autoCapitalize: 'characters' as const,
    autoCorrect: false,
  });
  // The screen stays for a moment after the press, long enough for a second one.
  const send = () => {
    if (isSent.current) return;
    // Set before onSend runs and never reset, so one mounted form sends one report at most.
    isSent.current = true;
    onSend(entries);
  };

  return (
    <>
      <AppText color={colors.muted}>{t('exception.hint')}</AppText>
      <View style={layout.stackSm}>
        <AppText variant="label">{t('exception.what')}</AppText>
        <ChoiceChips
          options={EXCEPTION_KINDS.map((value) => ({ value, label: t(`exception.kind.${value}`) }))}
          label={t('exception.what')}
          color={colors.danger}
          testID="exception"
          value={entries.kind}
          onChange={(kind) => set({ kind })}
        />
      </View>
      {isAboutSeal(entries.kind) ? (
        <View style={styles.seals}>
          <TextField label={t('exception.expectedSeal')} containerStyle={layout.fill} {...code('expectedSeal')} />
          <TextField label={t('exception.foundSeal')} containerStyle={layout.fill} {...code('foundSeal')} />
        </View>
      ) : null}
      <TextField label={t('exception.trailer')} {...code('trailer')} />
      <TextField
        label={t('exception.note')}
        placeholder={t('exception.notePlaceholder')}
        value={entries.note}
        onChangeText={(note) => set({ note })}
        maxLength={LONGEST_NOTE}
        multiline
        inputStyle={styles.note}
      />
      <Button
        label={t('exception.send')}
        trailingIcon={<Camera size={18} color={colors.onDark} />}
        onPress={send}
        testID="exception-send"
      />
    </>
  );
}

/**
 * Android centres text vertically in a tall field unless told to start at the top.
 */
const styles = StyleSheet.create({
  seals: { flexDirection: 'row', gap: spacing.md },
  note: { minHeight: 110, textAlignVertical: 'top' },
});
