import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { askDialog } from '@/platform/ui/dialogs';
import { accidentDraft } from './draft';

/** Asks before the driver leaves a report that was begun: it waits on the phone, or goes. */
export function useLeavingReport(isBegun: boolean) {
  const { t } = useTexts();
  const navigation = useNavigation();
  const isSignedIn = useSession().status === 'ready';
  useUnsavedWork(isBegun);

  const ask = () =>
    askDialog({
      title: t('accident.leaveTitle'),
      message: t('accident.leaveBody'),
      buttons: [
        { text: t('accident.finishLater') },
        { text: t('accident.deleteReport'), style: 'destructive', onPress: () => void accidentDraft.discard() },
        { text: t('upload.keepEditing'), style: 'cancel' },
      ],
    });

  usePreventRemove(isBegun && isSignedIn, async ({ data }) => {
    if ((await ask()) !== null) navigation.dispatch(data.action);
  });
}
