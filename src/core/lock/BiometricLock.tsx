/*
 * Draws the lock in a window above the app and asks for biometrics by itself as soon as it mounts;
 * the button is for further tries, and the link signs out. It never closes itself: what `unlock`
 * answers isn't used here, so whoever renders the lock has to take it away once the user is
 * recognised. `busy` follows the running prompt and steers both the button and the keyboard's
 * focus.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  CoverWindow,
  colors,
  Fingerprint,
  headerGradient,
  Lock,
  ScanFace,
  spacing,
  TextLink,
} from '@/kit';
import { focusButtonIn } from '@/platform/ui/focus';
import { biometricLabel, useBiometric } from './biometric';

/**
 * Needs an entry for each kind that `useBiometric` can give: the icon is rendered without a check,
 * and React throws on an undefined component.
 */
const ICONS = { face: ScanFace, fingerprint: Fingerprint, iris: Lock, generic: Lock };

/** Covers the app until the user is recognised or signs out. */
export function BiometricLock() {
  const { t } = useTexts();
  const { signOut } = useSession();
  const { kind, unlock } = useBiometric();
  const { top, bottom } = useSafeAreaInsets();
  // True from the start, since the first prompt comes without a press. The button is drawn as
  // loading at once, and the focus waits until that prompt has ended.
  const [busy, setBusy] = useState(true);
  const [isFull, setIsFull] = useState(false);
  const unlockArea = useRef<View>(null);
  const method = biometricLabel(kind, t);
  const Icon = ICONS[kind];

  // Ends the same way whether the user was recognised or not. After a refusal the lock is still
  // there, and the button can be pressed again.
  const attempt = async () => {
    setBusy(true);
    await unlock();
    setBusy(false);
  };
  // If the lock has gone by the time `signOut` is done, setting the state has no effect. The
  // message appears only when the lock is still on the screen.
  const leave = async () => {
    await signOut();
    // Only a full phone keeps the user here, and no dialog shows above the lock.
    setIsFull(true);
  };
  // `attempt` is a new function at each drawing. As an effect event it needs no place among the
  // dependencies, so the prompt opens once per mount and not after each change of state.
  const attemptAtOnce = useEffectEvent(attempt);
  useEffect(() => void attemptAtOnce(), []);
  // Does nothing at mount, when `busy` is true. After each attempt that leaves the lock up, it
  // moves the focus from the area around the button to the button itself.
  useEffect(() => {
    if (!busy) focusButtonIn(unlockArea.current);
  }, [busy]);

  return (
    <>
      {/* Hides the screens until the window is there, which opens a moment after they are drawn. */}
      <LinearGradient {...headerGradient} style={StyleSheet.absoluteFill} />
      <CoverWindow>
        <LinearGradient
          {...headerGradient}
          style={[styles.page, { paddingTop: top, paddingBottom: bottom + spacing.xl }]}
          testID="biometric-lock"
        >
          <View style={styles.middle}>
            <View style={styles.badge}>
              <Icon size={40} color={colors.onDark} strokeWidth={1.7} />
            </View>
            <AppText variant="h2" color={colors.onDark} align="center" role="heading">
              {t('biometric.lock.title')}
            </AppText>
            <AppText color="rgba(255,255,255,0.8)" align="center">
              {t('biometric.lock.subtitle', { method })}
            </AppText>
          </View>
          {/* Takes the keyboard's focus while the button can't: it would go to the next one, which signs out. */}
          <View ref={unlockArea} tabIndex={-1}>
            <Button
              label={t('biometric.lock.unlock', { method })}
              onPress={attempt}
              loading={busy}
              testID="biometric-unlock"
            />
          </View>
          {isFull ? (
            <AppText color={colors.onDark} align="center">
              {t('offline.noRoomTitle')}
            </AppText>
          ) : null}
          <TextLink
            role="button"
            variant="label"
            color="rgba(255,255,255,0.85)"
            onPress={leave}
            style={styles.signOut}
            testID="biometric-signout"
          >
            {t('biometric.lock.signOut')}
          </TextLink>
        </LinearGradient>
      </CoverWindow>
    </>
  );
}

/**
 * `middle` takes the free height and so keeps the button and the link at the bottom. The badge is
 * a circle because its radius is half its side, 42 of 84: change them together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: spacing.lg, paddingHorizontal: spacing.xl },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  badge: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.sm,
    borderRadius: 42,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  signOut: { padding: spacing.sm },
});
