/*
 * Draws Apple's sign-in button if both the component and its constants are to be had, and
 * otherwise nothing, so callers need no platform check. The intent picks the wording, sign-up or
 * sign-in.
 */
import { StyleSheet, View } from 'react-native';
import { appleButtonComponent, appleButtonEnums } from '@/core/session/signIn/apple';
import type { SignInIntent } from '@/core/session/signIn/google';
import { radius } from '@/kit';

type AppleButtonProps = { intent: SignInIntent; onPress: () => void; disabled: boolean };

/** The system's own button; nothing on a platform that has none. */
export function AppleButton({ intent, onPress, disabled }: AppleButtonProps) {
  const SystemButton = appleButtonComponent();
  const kinds = appleButtonEnums();
  if (!SystemButton || !kinds) return null;
  return (
    <View style={disabled && styles.off} testID={`apple-${intent}`}>
      <SystemButton
        buttonType={intent === 'signup' ? kinds.signUp : kinds.signIn}
        buttonStyle={kinds.black}
        cornerRadius={radius.button}
        style={styles.button}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The system button isn't told that it is disabled: the surrounding view fades it and keeps
 * touches from reaching it.
 */
const styles = StyleSheet.create({
  off: { opacity: 0.5, pointerEvents: 'none' },
  button: { width: '100%', height: 52 },
});
