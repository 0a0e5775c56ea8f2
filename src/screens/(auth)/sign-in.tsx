import { useRef, useState } from 'react';
import { Button, StyleSheet, Text, TextInput } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ApiError } from '@/core/api/errors';
import { useSession } from '@/core/session/useSession';
import { type Translate, useTexts } from '@/i18n/i18n';
import { colors, radius, spacing, typography } from '@/kit';

export default function SignIn() {
  const { t } = useTexts();
  const { signIn } = useSession();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  // Deaf from the first press on: the state changes only with the next drawing.
  const sending = useRef(false);
  const complete = email.trim() !== '' && password !== '';

  async function submit() {
    if (sending.current || !complete) return;
    sending.current = true;
    setBusy(true);
    setError('');
    try {
      await signIn(email, password);
    } catch (failure) {
      setError(explain(failure, t));
    }
    sending.current = false;
    setBusy(false);
  }

  return (
    <SafeAreaView style={styles.page}>
      <Text style={typography.h1}>{t('auth.signInTitle')}</Text>
      <Text style={typography.body}>{t('auth.signInSubtitle')}</Text>
      <TextInput
        style={styles.field}
        value={email}
        onChangeText={setEmail}
        placeholder={t('auth.email')}
        accessibilityLabel={t('auth.email')}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        keyboardType="email-address"
        readOnly={busy}
        testID="signin-email"
      />
      <TextInput
        style={styles.field}
        value={password}
        onChangeText={setPassword}
        placeholder={t('auth.password')}
        accessibilityLabel={t('auth.password')}
        autoComplete="current-password"
        secureTextEntry
        readOnly={busy}
        returnKeyType="go"
        onSubmitEditing={submit}
        testID="signin-password"
      />
      {error ? (
        <Text style={styles.error} accessibilityRole="alert">
          {error}
        </Text>
      ) : null}
      <Button title={t('auth.signIn')} onPress={submit} disabled={busy || !complete} testID="signin-submit" />
    </SafeAreaView>
  );
}

function explain(failure: unknown, t: Translate): string {
  if (!(failure instanceof ApiError)) return t('auth.genericError');
  switch (failure.kind) {
    case 'unauthorized':
      return t('auth.invalidCredentials');
    case 'validation':
      return failure.message;
    case 'rate_limited':
      return t('auth.rateLimitedGeneric');
    case 'network':
    case 'timeout':
      return t('common.networkError');
    default:
      return t('auth.genericError');
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: spacing.screen, gap: spacing.md, backgroundColor: colors.bg },
  field: {
    ...typography.body,
    padding: spacing.md,
    borderRadius: radius.button,
    borderWidth: 1,
    borderColor: colors.hairline3,
    backgroundColor: colors.surface,
  },
  error: { ...typography.body, color: colors.danger },
});
