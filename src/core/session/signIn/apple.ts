import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { requestToken } from '../account';
import type { SignInIntent } from './google';
import type { SecondFactor } from './secondFactor';

export class AppleAuthError extends Error {
  override readonly name = 'AppleAuthError';

  constructor(readonly code: 'unavailable' | 'cancelled') {
    super(code);
  }
}

/** What Apple's own sign-in on the phone would give; it goes to the server as it is. */
type AppleCredential = Record<string, unknown>;

// Android has no such sign-in, so the screens draw no button for it.

export const appleSignInAvailable = async (): Promise<boolean> => false;

export async function runAppleSignIn(): Promise<AppleCredential> {
  throw new AppleAuthError('unavailable');
}

type AppleButtonProps = {
  buttonType: number;
  buttonStyle: number;
  cornerRadius: number;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
};

export const appleButtonComponent = (): ComponentType<AppleButtonProps> | null => null;

export const appleButtonEnums = (): { signIn: number; signUp: number; black: number } | null => null;

export type AppleExchange = AppleCredential & { intent: SignInIntent; invite?: string; locale?: string };

export const exchangeAppleSignIn = (body: AppleExchange & SecondFactor & { device_name: string }): Promise<string> =>
  requestToken('/api/v1/auth/apple', body);
