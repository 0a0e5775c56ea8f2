/*
 * A checkbox whose state belongs to the caller, with a sentence beside it that links to the terms
 * and the privacy policy.
 */
import { PRIVACY_URL, TERMS_URL } from '@/core/session/legalPages';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { AppText, Checkbox, colors } from '@/kit';
import { openPage } from '@/platform/sharing/browser';

type TermsCheckboxProps = { checked: boolean; onChange: (checked: boolean) => void };

export function TermsCheckbox({ checked, onChange }: TermsCheckboxProps) {
  const { t } = useTexts();
  return (
    <Checkbox checked={checked} onChange={onChange} testID="signup-terms">
      <AppText color={colors.muted}>
        {t('auth.agreePrefix')} <PageLink text="auth.termsOfService" url={TERMS_URL} /> {t('auth.agreeAnd')}{' '}
        <PageLink text="auth.privacyPolicy" url={PRIVACY_URL} />
      </AppText>
    </Checkbox>
  );
}

/**
 * Sits inside the sentence's own text, so it wraps along with it, and brings its own press handler
 * to open the page.
 */
function PageLink({ text, url }: { text: TextKey; url: string }) {
  const { t } = useTexts();
  return (
    <AppText role="link" variant="bodyStrong" color={colors.accentPurple} onPress={() => openPage(url)}>
      {t(text)}
    </AppText>
  );
}
