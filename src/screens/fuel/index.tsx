/*
 * Lists the fuel entries and offers a button in the header that opens the form for a new one. The
 * sheet has its own scrolling and padding turned off, so the list fills it and has to bring both
 * itself.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { FuelList } from '@/features/books/fuel/FuelList';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, Screen } from '@/kit';

export default function FuelScreen() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Screen>
      <AppHeader
        title={t('fuel.title')}
        onBack={useCloseScreen()}
        right={<AddButton label={t('fuel.add')} onPress={() => router.push('/fuel/new')} testID="fuel-add" />}
      />
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <FuelList />
      </ContentSheet>
    </Screen>
  );
}
