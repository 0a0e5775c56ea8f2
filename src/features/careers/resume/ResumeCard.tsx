import { LiveResumeCard } from './LiveResumeCard';
import { QuickPublishCard } from './QuickPublishCard';
import { useResume } from './resume';

/** An offer among the jobs: while the profile isn't known it draws nothing. Its controls' ids begin with its own. */
export function ResumeCard({ testID = 'resume-card' }: { testID?: string }) {
  const { data: resume } = useResume();
  if (!resume) return null;
  const Face = resume.enabled && resume.public_url ? LiveResumeCard : QuickPublishCard;
  return <Face resume={resume} testID={testID} />;
}
