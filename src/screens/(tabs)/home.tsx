/*
 * Shows the office dashboard or the driver's home, depending on the session. On the driver's side
 * one animated value links two parts: the content sheet reports its scrolling into it, and the
 * header derives a negative margin from it.
 */
import { useState } from 'react';
import { Animated } from 'react-native';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useOptionalSession, useSession } from '@/core/session/useSession';
import { HomeCards } from '@/features/home/HomeCards';
import { HomeGreeting } from '@/features/home/HomeGreeting';
import { OfficeHome } from '@/features/office/dashboard/OfficeHome';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, GradientHeader, PullToRefresh, Screen } from '@/kit';

/** The header's lower edge rises by `HEADER_PULL` over the first `COLLAPSE_RANGE` points of scrolling. */
const HEADER_PULL = 8;
const COLLAPSE_RANGE = 80;

export default function HomeScreen() {
  return useOptionalSession()?.officeView ? <OfficeHome /> : <DriverHomeScreen />;
}

function DriverHomeScreen() {
  const { t } = useTexts();
  const { user } = useSession();
  // Cuts the greeting name at the first run of whitespace: "  Ann Marie Lee" gives "Ann". Without
  // a user the array is empty and the default applies.
  const [firstName = ''] = user?.name.trim().split(/\s+/) ?? [];
  // Made by an initializer, so the same animated value survives every render and the sheet and
  // header stay linked.
  const [scrolled] = useState(() => new Animated.Value(0));
  // At 40 points of scrolling the margin is -4. The clamp holds it at 0 on an overscroll above the
  // top and at -8 beyond 80.
  const pull = scrolled.interpolate({
    inputRange: [0, COLLAPSE_RANGE],
    outputRange: [0, -HEADER_PULL],
    extrapolate: 'clamp',
  });
  return (
    <Screen>
      <GradientHeader
        row={
          <HomeGreeting
            user={user && { name: user.name, avatarUrl: user.avatar_url }}
            greeting={t('home.greeting', { name: firstName })}
            subtitle={t('home.subtitle')}
          />
        }
      >
        <Animated.View style={{ marginBottom: pull }} />
      </GradientHeader>
      <ContentSheet underTabBar scrollValue={scrolled} refreshControl={<PullToRefresh {...usePullRefresh()} />}>
        <HomeCards />
      </ContentSheet>
    </Screen>
  );
}
