import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { CatalogView } from '@/features/academy/catalog/CatalogView';
import { NoCatalog } from '@/features/academy/catalog/NoCatalog';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { look } from '@/features/academy/look';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function AcademyScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const catalog = useAcademyCatalog();
  const lacking = { title: t('academy.emptyTitle'), message: t('academy.emptyBody') };
  return (
    <Screen>
      <AppHeader title={t('academy.title')} onBack={close} />
      <ContentSheet contentStyle={look.blocks}>
        {catalog.data?.courses?.length ? (
          <CatalogView catalog={catalog.data} />
        ) : (
          <NoCatalog read={catalog} heroHeight={300} lacking={lacking} />
        )}
      </ContentSheet>
    </Screen>
  );
}
