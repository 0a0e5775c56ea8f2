/*
 * Shows where the user is parked now, a card for dropping a pin, and the earlier pins below. State
 * and actions come from one hook, and the cards only get the pieces they need. The drop card stays
 * in every state.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { DropCard } from '@/features/road/parking/DropCard';
import { EarlierPin } from '@/features/road/parking/EarlierPin';
import { ParkedCard } from '@/features/road/parking/ParkedCard';
import { useParking } from '@/features/road/parking/useParking';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, layout, Screen } from '@/kit';

export default function ParkingScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { state, capture, clear, navigate } = useParking();
  // `active` is null when nothing is parked, which hides the parked card and tells the drop card
  // that a new pin is not a move. An empty history hides its heading too.
  const { active, history } = state;
  return (
    <Screen>
      <AppHeader title={t('parking.title')} onBack={close} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        {active ? <ParkedCard pin={active} onNavigate={() => navigate(active)} onClear={clear} /> : null}
        <DropCard isMove={active !== null} capture={capture} />
        {history.length > 0 ? <AppText variant="micro">{t('parking.recent')}</AppText> : null}
        {history.map((pin) => (
          <EarlierPin key={pin.id} pin={pin} onNavigate={() => navigate(pin)} />
        ))}
      </ContentSheet>
    </Screen>
  );
}
