/*
 * Shows what is wrong with the form, then either the picked file or the slots for photos, and a
 * button that picks a file. `values.file` alone decides between the two: while it is set the slots
 * are hidden, and removing it brings them back. Scanning and picking belong to the form; this
 * section only passes on which side and which source were asked for.
 */
import { StyleSheet, View } from 'react-native';
import { AuthBanner } from '@/core/auth/AuthCard';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, FileText, layout, radius, spacing, Touchable, TouchMargin, X } from '@/kit';
import { ScanCard } from './ScanCard';
import { Section } from './Section';
import type { Side } from './usePages';
import type { PaperForm } from './usePaperForm';

/** The photos or the file, and what is wrong with the form. */
export function PagesSection({ form }: { form: PaperForm }) {
  const { t } = useTexts();
  const { values, rules, errors, set, scan, isPicking, pickFile } = form;
  // Used only when there is a single slot. A CDL of the driver's own gets "front" and "back"
  // labels instead, a medical card the certificate label, and other one-sided papers the plain
  // photo label.
  const single = rules.isMedicalCard ? 'wallet.certificatePage' : 'wallet.photo';
  // Builds what the two slots have in common, so that they differ only by the key of the draft.
  // `slot('back')` reads `values.back`, scans for that side, and on removal sets it to null, the
  // same empty state that `emptyDraft` starts with.
  const slot = (side: Side) => ({
    uri: values[side]?.uri,
    onScan: (source: 'camera' | 'library') => scan(side, source),
    onRemove: () => set({ [side]: null }),
    testID: `doc-scan-${side}`,
  });
  // A back page may still be in the draft when the type has one side. It isn't shown then, and
  // `mistakeIn` doesn't count it either.
  return (
    <Section title={t('wallet.section.document')} raised>
      {errors.banner ? (
        <View testID="doc-error">
          <AuthBanner message={errors.banner} />
        </View>
      ) : null}
      {values.file ? (
        <PickedFileRow name={values.file.name} onRemove={() => set({ file: null })} />
      ) : (
        <View style={styles.slots}>
          <ScanCard label={t(rules.isTwoSided ? 'wallet.front' : single)} {...slot('front')} />
          {rules.isTwoSided ? <ScanCard label={t('wallet.back')} {...slot('back')} /> : null}
        </View>
      )}
      <Button
        variant="secondary"
        label={t('wallet.pickFile')}
        onPress={pickFile}
        loading={isPicking}
        testID="doc-pick-file"
      />
    </Section>
  );
}

function PickedFileRow({ name, onRemove }: { name: string; onRemove: () => void }) {
  const { t } = useTexts();
  return (
    <View style={styles.file} testID="doc-pdf">
      <FileText size={22} color={colors.accentPurple} />
      <AppText variant="bodyStrong" numberOfLines={1} style={layout.fill}>
        {name}
      </AppText>
      <Touchable aria-label={t('documents.remove')} onPress={onRemove}>
        <X size={20} color={colors.muted} />
        <TouchMargin x={14} y={14} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  slots: { flexDirection: 'row', gap: spacing.md },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.screen,
    borderRadius: radius.cardSm,
    backgroundColor: colors.bgAlt,
  },
});
