/*
 * Greets the holder of an invite code, by the inviter's name once that is known, and offers the
 * next step that fits the session. A ready session gets a button that accepts the code through a
 * mutation, while a signed-out visitor has the code kept as pending and is sent to sign up or sign
 * in. Under any other session status only the greeting card shows.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { hasRefused } from '@/core/api/errors';
import { failureText } from '@/core/form/failures';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useRouter } from '@/core/screen/useRouter';
import { normalizeInviteCode, savePendingInviteCode } from '@/core/session/signIn/inviteCode';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, FormError, IconTile, radius, spacing, UserCheck } from '@/kit';
import { useAcceptInviteByCode } from '../mutations';
import { useInviteInfo } from '../queries';

/**
 * Greets whoever followed an invite link. `code` is as it came in the link. The app may have been running by then, so
 * the buttons go back to the screens that lie below, and open new ones only where there are none.
 */
export function InviteLanding({ code }: { code: string }) {
  const { t } = useTexts();
  const { status } = useSession();
  // Empty while the query holds no data, which picks the heading without a name; the buttons below
  // don't wait for it.
  const name = useInviteInfo(code).data?.inviter_name ?? '';
  return (
    <>
      <Card style={styles.hero} testID="invite-landing">
        <IconTile size={64} background={colors.accentPurple} style={styles.disc}>
          <UserCheck size={30} color={colors.onDark} />
        </IconTile>
        <AppText variant="h2" align="center">
          {name ? t('invite.landing.headingNamed', { name }) : t('invite.landing.heading')}
        </AppText>
        <AppText color={colors.muted} align="center">
          {t('invite.landing.body')}
        </AppText>
      </Card>
      {status === 'ready' ? <Accept key={code} code={code} inviter={name} /> : null}
      {status === 'signed-out' ? <GetStarted code={code} /> : null}
    </>
  );
}

/**
 * Goes from the accept button to a closing message with one way on. The parent gives it the code
 * as its key, so another code mounts it afresh and can't inherit the result or error of the one
 * before.
 */
function Accept({ code, inviter }: { code: string; inviter: string }) {
  const { t } = useTexts();
  const router = useRouter();
  const { mutateAsync: accept, data: result, error, isPending } = useAcceptInviteByCode();
  const sayIfLeft = useLateFailure(t('invite.landing.accept'));
  // A refusal is the server's last word; any other failure is worth another try.
  const isRefused = hasRefused(error);
  // Both endings replace the accept button, so a settled code can't be sent again. An answer with
  // `attributed` false still counts as a result and gets the "already" text, while a failure that
  // is no refusal falls through to the button below.
  if (result || isRefused) {
    return (
      <>
        {isRefused ? (
          <FormError text={failureText(error, t)} style={styles.centred} />
        ) : (
          <AppText variant="bodyStrong" align="center" testID="landing-done">
            {result?.attributed ? t('invite.landing.attributed', { name: inviter }) : t('invite.landing.already')}
          </AppText>
        )}
        <Button
          label={t('invite.landing.continue')}
          onPress={() => router.dismissTo('/(tabs)/home')}
          testID="landing-continue"
        />
      </>
    );
  }
  // `mutateAsync` rejects besides setting `error`, so the rejection has to be caught here or it
  // would go unhandled.
  const onAccept = () => accept(code).catch((failure) => void sayIfLeft(failure));
  return (
    <>
      <FormError text={error && failureText(error, t)} style={styles.centred} />
      <Button label={t('invite.landing.accept')} onPress={onAccept} loading={isPending} testID="landing-accept" />
    </>
  );
}

function GetStarted({ code }: { code: string }) {
  const { t } = useTexts();
  const router = useRouter();
  // Only decides what the note says: `abcd12` shows as `ABCD12`, while `a-b` gives nothing to
  // show, and then the note is left out.
  const saved = normalizeInviteCode(code);
  // `void` keeps the promise from being returned to React, which would take a returned value for
  // the cleanup function. The effect runs again if the code changes.
  useEffect(() => void savePendingInviteCode(code), [code]);
  return (
    <>
      {saved ? (
        <AppText variant="caption" align="center">
          {t('invite.landing.codeSaved', { code: saved })}
        </AppText>
      ) : null}
      <Button
        label={t('invite.landing.getStarted')}
        onPress={() => router.dismissTo('/(auth)/sign-up')}
        testID="landing-get-started"
      />
      <Button
        variant="secondary"
        label={t('invite.landing.haveAccount')}
        onPress={() => router.dismissTo('/(auth)/sign-in')}
        testID="landing-sign-in"
      />
    </>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xxl },
  disc: { borderRadius: radius.full },
  centred: { textAlign: 'center' },
});
