import type { ComponentProps } from 'react';
import { CostSheet } from '@/features/equipment/editing/CostSheet';
import { useTexts } from '@/i18n/i18n';

type SettingsSheetProps = Omit<ComponentProps<typeof CostSheet>, 'isBusy' | 'deleteLabel'>;

/** The sheet of a unit's costs, for settings that are saved on the phone and so never keep it waiting. */
export function SettingsSheet(props: SettingsSheetProps) {
  const { t } = useTexts();
  return <CostSheet {...props} deleteLabel={t('calcSettings.customRemove')} isBusy={false} />;
}
