/*
 * Puts the résumé editor together from its cards. The profile is read here and handed to the cards
 * that draw from it, while the texts and the network card fetch their own data. Until there is a
 * profile, `Unread` stands in for the whole editor.
 */
import { Unread } from '@/core/screen/Unread';
import { useCapabilities } from '@/core/session/capabilities';
import { useTexts } from '@/i18n/i18n';
import { Card } from '@/kit';
import { useResume } from '../resume';
import { JobSearchBox } from './JobSearchBox';
import { LivePageCard } from './LivePageCard';
import { LookingForCard } from './LookingForCard';
import { NetworkCard } from './NetworkCard';
import { OwnerOperatorCard } from './OwnerOperatorCard';
import { ProfileTextsCard } from './ProfileTextsCard';
import { ResumeSwitch } from './ResumeSwitch';
import { SectionsCard } from './SectionsCard';

export function ResumeEditor() {
  const { t } = useTexts();
  const { canManageEquipment } = useCapabilities();
  const read = useResume();
  const { data: resume } = read;
  if (!resume) return <Unread read={read} />;
  // A profile without `open_to_work` counts as not looking.
  const { enabled, open_to_work: isLooking = false } = resume;
  // The hint for a profile that is off: a driver who is looking gets `profile.publicOpen`, another
  // `resume.offHint`. While the profile is on, neither is used.
  const whileOff = isLooking ? 'profile.publicOpen' : 'resume.offHint';
  return (
    <>
      <JobSearchBox isOn={isLooking} />
      {isLooking ? <LookingForCard resume={resume} /> : null}
      <ProfileTextsCard />
      <Card>
        <ResumeSwitch
          field="enabled"
          label={t('resume.publicToggle')}
          hint={t(enabled ? 'resume.onHint' : whileOff)}
          value={enabled}
        />
      </Card>
      {canManageEquipment ? <OwnerOperatorCard resume={resume} /> : null}
      <NetworkCard />
      <SectionsCard resume={resume} />
      <LivePageCard resume={resume} />
    </>
  );
}
