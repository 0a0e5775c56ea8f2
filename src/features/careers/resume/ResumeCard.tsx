import { LiveResumeCard } from './LiveResumeCard';
import { QuickPublishCard } from './QuickPublishCard';
import { useResume } from './resume';
import type { ResumeEdits } from './useQuickPublish';

/** An offer among the jobs: while the profile isn't known it draws nothing. Its controls' ids begin with its own. */
export function ResumeCard({ typed, testID = 'resume-card' }: { typed: ResumeEdits; testID?: string }) {
  const { data: resume } = useResume();
  if (!resume) return null;
  if (resume.enabled && resume.public_url) return <LiveResumeCard resume={resume} testID={testID} />;
  return <QuickPublishCard resume={resume} typed={typed} testID={testID} />;
}
