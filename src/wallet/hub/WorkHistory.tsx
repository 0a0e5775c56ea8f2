/*
 * Lists the ways to the application, the résumé and the employment history, built from one table
 * of screens.
 */
import { coreSupports } from '@/core/api/support';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Briefcase, FileText, Globe, Group, ListRow } from '@/kit';

/**
 * `as const` keeps the routes and text keys as literal types, which lets the compiler check them
 * where they are used.
 */
const SCREENS = [
  { route: '/application', label: 'application.title', icon: FileText, testID: 'open-application' },
  { route: '/resume', label: 'resume.title', icon: Globe, testID: 'hub-resume' },
  { route: '/employment', label: 'employment.title', icon: Briefcase, testID: 'hub-employment' },
] as const;

/** What a driver shows to a carrier that may hire. */
export function WorkHistory() {
  const { t } = useTexts();
  const router = useRouter();
  // Employment is offered only if the core supports it. The divider goes by this filtered list, so
  // the last row shown has none either way.
  const screens = SCREENS.filter(({ route }) => route !== '/employment' || coreSupports('employments'));
  return (
    <Group title={t('documents.section.work')} testID="docs-work">
      {screens.map(({ route, label, icon, testID }, index) => (
        <ListRow
          key={route}
          label={t(label)}
          icon={icon}
          onPress={() => router.push(route)}
          divider={index < screens.length - 1}
          testID={testID}
        />
      ))}
    </Group>
  );
}
