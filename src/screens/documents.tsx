/*
 * Lists the user's documents, with a button in the header that leads to the form for a new one.
 * The sheet neither scrolls nor pads its content, which leaves both to PaperList.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, Screen } from '@/kit';
import { PaperList } from '@/wallet/hub/PaperList';

export default function MyDocumentsScreen() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Screen>
      <AppHeader
        title={t('documents.title')}
        onBack={useCloseScreen()}
        right={<AddButton label={t('wallet.add')} onPress={() => router.push('/wallet/new')} testID="docs-add" />}
      />
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <PaperList />
      </ContentSheet>
    </Screen>
  );
}
