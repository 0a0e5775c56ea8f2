import type { UserType } from '@/core/session/user';
import type { AppLanguage } from '@/i18n/i18n';

type PushChoices = Record<string, boolean>;

/** What the general settings show and change. */
export type GeneralSettings = {
  userType: UserType;
  language: AppLanguage;
  /** Reminders when the weekly goal is near; null until that has been read. */
  goalPush: boolean | null;
  /** By push channel, a missing one being on; null when the server keeps no such choices. */
  push: PushChoices | null;
};

/** What the user has touched in the form. */
export type SettingsEdits = {
  userType?: UserType;
  language?: AppLanguage;
  goalPush?: boolean;
  push: PushChoices;
};

export const isChannelOn = (push: PushChoices, channel: string): boolean => push[channel] !== false;

/** The touched values that differ from those in force, which may have come from the server meanwhile. */
export function changesIn({ userType, language, goalPush, push }: SettingsEdits, now: GeneralSettings): SettingsEdits {
  const { push: pushNow } = now;
  const switched = Object.entries(push).filter(([channel, isOn]) => pushNow && isOn !== isChannelOn(pushNow, channel));
  return {
    ...(userType && userType !== now.userType && { userType }),
    ...(language && language !== now.language && { language }),
    ...(goalPush !== undefined && goalPush !== now.goalPush && { goalPush }),
    push: Object.fromEntries(switched),
  };
}
