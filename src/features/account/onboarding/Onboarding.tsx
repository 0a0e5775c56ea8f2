import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUpdateProfile } from '@/core/session/profile';
import type { UserType } from '@/core/session/user';
import { useSession } from '@/core/session/useSession';
import { useTrailers, useTrucks } from '@/features/equipment/queries';
import { headerGradient, layout, spacing } from '@/kit';
import { EquipmentStep } from './EquipmentStep';
import { afterTruck, afterType, type OnboardingStep, stepBefore } from './steps';
import { TypeStep } from './TypeStep';
import { ValueSlides } from './ValueSlides';

/** The first run: how the user drives, the own truck and trailer, and what the app is good for. */
export function Onboarding() {
  const { top, bottom } = useSafeAreaInsets();
  const { userType, completeOnboarding } = useSession();
  const { mutate: updateProfile } = useUpdateProfile();
  const trucks = useTrucks().data?.data ?? [];
  const trailers = useTrailers().data?.data ?? [];
  const [step, setStep] = useState<OnboardingStep>('type');
  const [chosenType, setChosenType] = useState<UserType | null>(null);
  const [hasAddedTruck, setHasAddedTruck] = useState(false);
  const owned = { truck: hasAddedTruck || trucks.length > 0, trailer: trailers.length > 0 };

  /** A unit whose saving ends late moves nobody who has gone to another step. */
  const leave = (from: OnboardingStep, to: OnboardingStep) => setStep((current) => (current === from ? to : current));

  const chooseType = (type: UserType) => {
    setChosenType(type);
    updateProfile({ user_type: type });
    leave('type', afterType(type, owned));
  };

  const finish = () => {
    // The choice didn't arrive, and nothing asks for it again.
    if (chosenType && chosenType !== userType) updateProfile({ user_type: chosenType });
    completeOnboarding();
  };

  const show = () => {
    switch (step) {
      case 'type':
        return <TypeStep onChoose={chooseType} />;
      case 'truck':
        return (
          <EquipmentStep
            key="truck"
            kind="truck"
            onBack={() => leave('truck', stepBefore('truck', owned))}
            onDone={() => {
              setHasAddedTruck(true);
              leave('truck', afterTruck(owned));
            }}
          />
        );
      case 'trailer':
        return (
          <EquipmentStep
            key="trailer"
            kind="trailer"
            onBack={() => leave('trailer', stepBefore('trailer', owned))}
            onDone={() => leave('trailer', 'slides')}
          />
        );
      case 'slides':
        return <ValueSlides onDone={finish} />;
    }
  };

  // The forms leave room for the status bar themselves: `KeyboardAvoidingView` takes its parent's top for the screen's.
  const isForm = step === 'truck' || step === 'trailer';
  return (
    <LinearGradient
      {...headerGradient}
      style={[layout.fill, !isForm && { paddingTop: top, paddingBottom: bottom + spacing.lg }]}
    >
      {show()}
    </LinearGradient>
  );
}
