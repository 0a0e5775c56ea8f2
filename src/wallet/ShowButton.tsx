import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { IconButton, Maximize2 } from '@/kit';
import { documentTypeLabel } from './documentTypes';

type ShowButtonProps = { ulid: string; type: string | null | undefined; testID: string };

/** At the end of a paper's row: the paper in full screen at a single tap, for an officer who waits at the window. */
export function ShowButton({ ulid, type, testID }: ShowButtonProps) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <IconButton
      icon={Maximize2}
      label={t('cab.show')}
      about={documentTypeLabel(type, t)}
      onPress={() => router.push({ pathname: '/wallet/view', params: { ulid } })}
      // The icon ends where the row does.
      style={{ marginRight: -14 }}
      testID={testID}
    />
  );
}
