/*
 * Draws the app lock's settings row from the lock's context, so the switch follows the provider's
 * state and not the tap itself.
 */
import { useTexts } from '@/i18n/i18n';
import { Fingerprint, ListRow, ScanFace, Switch } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { biometricLabel, useBiometric } from './biometric';

/** Turns the lock of the app on, after a check, and off. */
export function LockRow({ divider }: { divider: boolean }) {
  const { t } = useTexts();
  const { kind, enabled, enable, disable } = useBiometric();
  const label = t('biometric.setting.label', { method: biometricLabel(kind, t) });

  const toggle = async (isOn: boolean) => {
    if (!isOn) return disable();
    // A refusal, a failed check and a choice that couldn't be stored all come back as false and
    // share one dialog; enabled then hasn't changed, so the switch shows off.
    if (await enable()) return;
    showDialog({ title: t('biometric.setting.failedTitle'), message: t('biometric.setting.failedBody') });
  };

  return (
    <ListRow
      label={label}
      icon={kind === 'face' ? ScanFace : Fingerprint}
      right={<Switch value={enabled} onValueChange={toggle} aria-label={label} testID="biometric-toggle" />}
      divider={divider}
    />
  );
}
