import { useNavigation } from 'expo-router';
import { useUpdatePushPreferences } from '@/core/push/notifications';
import { useRouter } from '@/core/screen/useRouter';
import { useUpdateProfile } from '@/core/session/profile';
import { useSession } from '@/core/session/useSession';
import { useFetchTrucks } from '@/features/equipment/queries';
import { useSettings, useUpdateSettings } from '@/features/money/personalSettings';
import { DEFAULT_LANGUAGE, isAppLanguage, setLanguage, useTexts } from '@/i18n/i18n';
import { changesIn, type GeneralSettings, type SettingsEdits } from './settingsValues';

/** The settings in force, and the way to change them. */
export function useGeneralSettings() {
  const { language } = useTexts();
  const { user, userType } = useSession();
  const { data: personal } = useSettings();
  const { mutate: updateProfile } = useUpdateProfile();
  const { mutate: updatePersonal } = useUpdateSettings();
  const { mutate: updatePush } = useUpdatePushPreferences();
  const offerFirstTruck = useFirstTruckOffer();

  const settings: GeneralSettings = {
    userType,
    language: isAppLanguage(language) ? language : DEFAULT_LANGUAGE,
    goalPush: personal === undefined ? null : (personal?.goal_push_enabled ?? true),
    push: user?.push_preferences ?? null,
  };

  /** Sends each changed value by itself and waits for none: the rows show what the server makes of them. */
  const save = (edits: SettingsEdits) => {
    const changed = changesIn(edits, settings);
    if (changed.userType) updateProfile({ user_type: changed.userType });
    if (changed.language) {
      void setLanguage(changed.language);
      updateProfile({ locale: changed.language });
    }
    if (changed.goalPush !== undefined) updatePersonal({ goal_push_enabled: changed.goalPush });
    if (Object.keys(changed.push).length > 0) updatePush(changed.push);
    if (changed.userType === 'owner_operator') offerFirstTruck().catch(() => {});
  };

  return { settings, isSetByCarrier: user?.user_type_source === 'company', save };
}

/** Opens the form for a first truck when there is none, unless the user has gone elsewhere meanwhile. */
function useFirstTruckOffer() {
  const router = useRouter();
  const navigation = useNavigation();
  const fetchTrucks = useFetchTrucks();
  return async () => {
    const { data: trucks } = await fetchTrucks();
    if (trucks.length === 0 && navigation.isFocused()) {
      router.push({ pathname: '/equipment/new', params: { type: 'truck', intro: 1 } });
    }
  };
}
