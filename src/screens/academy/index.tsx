/*
 * Shows the academy's front page from the catalog read. The catalog view appears once there is at
 * least one course; otherwise `NoCatalog` receives the read together with the texts for an empty
 * academy.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { CatalogView } from '@/features/academy/catalog/CatalogView';
import { NoCatalog } from '@/features/academy/catalog/NoCatalog';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function AcademyScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const catalog = useAcademyCatalog();
  const lacking = { title: t('academy.emptyTitle'), message: t('academy.emptyBody') };
  // The test is on the length, so an empty list of courses counts as no catalog, just like a
  // missing one.
  return (
    <Screen>
      <AppHeader title={t('academy.title')} onBack={close} />
      <ContentSheet contentStyle={layout.stack}>
        {catalog.data?.courses?.length ? (
          <CatalogView catalog={catalog.data} />
        ) : (
          <NoCatalog read={catalog} heroHeight={300} lacking={lacking} />
        )}
      </ContentSheet>
    </Screen>
  );
}
