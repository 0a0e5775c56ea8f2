/*
 * Shows the market feed for the filter held in the route's parameters. Those parameters are the
 * one copy of the filter: they are normalized on each render, give the title and the feed its
 * contents, and a change made in the feed is written back to them, which renders the screen again.
 */
import { useLocalSearchParams, useNavigation } from 'expo-router';
import { KeyboardAvoidingView } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { ResumeCard } from '@/features/careers/resume/ResumeCard';
import { useResumeEdits } from '@/features/careers/resume/useQuickPublish';
import { MarketFeed } from '@/features/market/feed/MarketFeed';
import { feedTitle } from '@/features/market/feed/quickChips';
import { normalizeFeedParams, type ParamsChange } from '@/features/market/feedParams';
import { useCategories } from '@/features/market/taxonomy/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

/** Opened with a filter in its parameters, and with `layout=grid` for pairs of photo cards. */
export default function MarketFeedScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  // The type argument lets setParams take a ParamsChange. It merges the change into the current
  // route's parameters, so a change needs to hold only the keys that differ.
  const navigation = useNavigation<{ setParams(change: ParamsChange): void }>();
  const params = normalizeFeedParams(useLocalSearchParams());
  // Read apart from the filter and passed on only as the first layout. Any value but `grid` means
  // a list.
  const { layout } = useTextParams('layout');
  const categories = useCategories();
  // Called here and not inside the card, because the card is an element handed to the feed and the
  // feed decides where it goes.
  const typed = useResumeEdits();
  return (
    <Screen>
      {/* The résumé card has fields in the middle of the list, and the keyboard lies over the window. */}
      <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
        <AppHeader title={feedTitle(params, categories, t)} onBack={close} />
        <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
          <MarketFeed
            params={params}
            onChange={(change) => navigation.setParams(change)}
            firstLayout={layout === 'grid' ? 'grid' : 'list'}
            amongJobs={<ResumeCard typed={typed} />}
          />
        </ContentSheet>
      </KeyboardAvoidingView>
    </Screen>
  );
}
