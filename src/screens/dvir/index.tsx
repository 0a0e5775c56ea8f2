/*
 * Lists the inspection reports, with a header button that leads to the form for a new one. The
 * sheet has its scrolling and padding switched off, so the list fills it and scrolls by itself.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { DvirList } from '@/features/equipment/dvir/DvirList';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, Screen } from '@/kit';

export default function DvirListScreen() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Screen>
      <AppHeader
        title={t('dvir.title')}
        onBack={useCloseScreen()}
        right={<AddButton label={t('dvir.new')} onPress={() => router.push('/dvir/new')} testID="dvir-new" />}
      />
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <DvirList />
      </ContentSheet>
    </Screen>
  );
}
