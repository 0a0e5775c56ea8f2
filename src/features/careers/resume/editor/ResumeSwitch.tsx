import { SwitchRow, type SwitchRowProps, useOneAtATime } from '@/kit';
import type { DriverResume } from '../resume';
import { useSaveAtOnce } from '../useSaveAtOnce';

type ResumeSwitchProps = Omit<SwitchRowProps, 'onChange' | 'testID'> & { field: keyof DriverResume };

/** Saves its field at once, and turns when the server has answered. */
export function ResumeSwitch({ field, ...row }: ResumeSwitchProps) {
  const save = useSaveAtOnce();
  const turn = useOneAtATime((isOn: boolean) => save({ [field]: isOn }));
  return <SwitchRow {...row} onChange={turn} testID={`resume-${field}`} />;
}
