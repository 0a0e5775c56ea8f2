/*
 * Lists the companies a user belongs to and hands the pressed one to the session. `chosen` holds
 * that company's ulid while the request runs and after it has succeeded; only a failure clears it
 * and shows the reason in a banner. Nothing here navigates, as the session's new state is what
 * moves the user on.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StatusBar, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AuthBanner } from '@/core/auth/AuthCard';
import { failureText } from '@/core/form/failures';
import type { CompanyMembership } from '@/core/session/user';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Building2, colors, IconTile, LinkCard, spacing, TextLink, useOneAtATime } from '@/kit';

export default function SelectCompany() {
  const { t } = useTexts();
  const { companies, selectCompany, signOut } = useSession();
  // The layout of these screens hides the header, so the page itself has to keep its content clear
  // of the status bar and the bottom edge.
  const { top, bottom } = useSafeAreaInsets();
  const [chosen, setChosen] = useState<string | null>(null);
  const [failure, setFailure] = useState<string | null>(null);

  const choose = useOneAtATime(async (ulid: string) => {
    setChosen(ulid);
    // The old banner goes before the new request starts, so a second try doesn't run under the
    // first one's failure.
    setFailure(null);
    try {
      // The row keeps its spinner until the guard has moved the user on.
      await selectCompany(ulid);
    } catch (error) {
      setFailure(failureText(error, t, 'common.error'));
      // This opens the rows again. With `chosen` left set, one failed request would lock the list
      // for as long as the screen is mounted.
      setChosen(null);
    }
  });

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop: top + spacing.xxl, paddingBottom: bottom + spacing.xl }]}
    >
      <StatusBar barStyle="dark-content" />
      <AppText variant="h1" role="heading">
        {t('auth.selectCompanyTitle')}
      </AppText>
      <AppText color={colors.muted}>{t('auth.selectCompanySubtitle')}</AppText>
      {failure ? <AuthBanner message={failure} /> : null}
      {companies.map((company) => (
        <CompanyRow
          key={company.ulid}
          company={company}
          isChosen={company.ulid === chosen}
          disabled={chosen !== null}
          onPress={() => choose(company.ulid)}
        />
      ))}
      <TextLink role="button" variant="bodyStrong" color={colors.muted} onPress={signOut}>
        {t('more.logout')}
      </TextLink>
    </ScrollView>
  );
}

/**
 * `isChosen` and `disabled` are separate because they differ while a request runs: of three rows
 * all are disabled, but only the pressed one shows a spinner, in place of its chevron.
 */
type CompanyRowProps = { company: CompanyMembership; isChosen: boolean; disabled: boolean; onPress: () => void };

/**
 * A company without a role gets no badge at all; `driver` has a tone of its own, and any other
 * role is neutral.
 */
function CompanyRow({ company: { ulid, name, role }, isChosen, disabled, onPress }: CompanyRowProps) {
  return (
    <LinkCard
      icon={<IconTile icon={Building2} />}
      title={name}
      caption={role ? <Badge tone={role === 'driver' ? 'success' : 'neutral'}>{role}</Badge> : null}
      right={isChosen ? <ActivityIndicator size={20} color={colors.accentPurple} /> : null}
      chevron={!isChosen}
      elevation="card"
      disabled={disabled}
      onPress={onPress}
      testID={`company-${ulid}`}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { gap: spacing.md, paddingHorizontal: spacing.header },
});
