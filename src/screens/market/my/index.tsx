/*
 * Shows the user's own listings, with ways to the leads and to a new listing in the header. The
 * sheet's scrolling and padding are off so that the list fills it.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { MyListings } from '@/features/market/selling/listings/MyListings';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, colors, IconButton, Inbox, Screen } from '@/kit';

export default function MyListingsScreen() {
  const { t } = useTexts();
  const router = useRouter();
  // Shared by the header's button and by the list, so both start a listing by the same route. No
  // `ulid` is passed, and that is what makes the wizard screen begin a new listing instead of
  // editing one.
  const create = () => router.push('/market/my/new');
  return (
    <Screen>
      <AppHeader
        title={t('market.my.title')}
        onBack={useCloseScreen()}
        right={
          <>
            <IconButton
              icon={Inbox}
              size={22}
              color={colors.onDark}
              label={t('market.leads.title')}
              onPress={() => router.push('/market/leads')}
              style={{ marginVertical: -12, marginHorizontal: -4 }}
            />
            <AddButton label={t('market.my.create')} onPress={create} testID="my-listings-create" />
          </>
        }
      />
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <MyListings onCreate={create} />
      </ContentSheet>
    </Screen>
  );
}
