/*
 * Lets an owner-operator enter the two authority numbers and choose whether the equipment is
 * shown. The switch saves at once, while the numbers are held by `useStoredTexts` until the button
 * that appears after a change is pressed.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, FieldRow, layout, TextField } from '@/kit';
import { CardSection } from '../../CardSection';
import type { DriverResume } from '../resume';
import { ResumeSwitch } from './ResumeSwitch';
import { useStoredTexts } from './useStoredTexts';

/**
 * Other characters go before the cut, so they don't use up the length: `12-34-56-789` with a limit
 * of 8 gives `12345678`.
 */
const digits = (typed: string, most: number) => typed.replace(/\D/g, '').slice(0, most);

export function OwnerOperatorCard({ resume }: { resume: DriverResume }) {
  const { t } = useTexts();
  // `field` takes a field's name and, except for the last, the one that follows it. The
  // `onChangeText` written after the spread replaces the one from `field`, so the digits are
  // filtered before they are stored.
  const { field, type, submit, isChanged, isSaving } = useStoredTexts('usdot_number', 'mc_number');
  return (
    <Card style={layout.stack} testID="resume-oo">
      <CardSection title={t('resume.ooTitle')}>
        <ResumeSwitch
          field="show_equipment"
          label={t('resume.ooEquipment')}
          hint={t('resume.ooEquipmentHint')}
          value={resume.show_equipment ?? true}
        />
      </CardSection>
      <FieldRow>
        <TextField
          {...field('usdot_number', 'mc_number')}
          onChangeText={(typed) => type('usdot_number', digits(typed, 8))}
          label="USDOT"
          keyboardType="number-pad"
          testID="resume-usdot"
        />
        <TextField
          {...field('mc_number')}
          onChangeText={(typed) => type('mc_number', digits(typed, 7))}
          label="MC"
          keyboardType="number-pad"
          testID="resume-mc"
        />
      </FieldRow>
      <AppText variant="caption">{t('resume.ooAuthorityHint')}</AppText>
      {isChanged ? (
        <Button label={t('resume.save')} onPress={submit} loading={isSaving} testID="resume-oo-save" />
      ) : null}
    </Card>
  );
}
