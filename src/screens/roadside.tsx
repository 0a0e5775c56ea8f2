/*
 * Helps a driver who is stuck on the road to tell the company, text someone, find help nearby and
 * record what follows. The incident lives here because the alert form edits it while the texts,
 * the accident draft and the repair link read it. In company mode the alert form comes first, and
 * its outcome, notified or failed, decides whether the user is also shown people to contact. The
 * place comes from a shared query, which the text action can read again from the query client.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { isUnanswered } from '@/core/api/errors';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { followLink } from '@/core/links/followLink';
import { AppHeader } from '@/core/screen/AppHeader';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useCapabilities } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { useDrivenTruck } from '@/features/equipment/companyTruck/drivenTruck';
import { accidentDraft } from '@/features/road/accident/draft';
import { AlertForm } from '@/features/road/roadside/AlertForm';
import { HelpNearby } from '@/features/road/roadside/HelpNearby';
import { smsUrl } from '@/features/road/roadside/links';
import { NotifiedCard } from '@/features/road/roadside/NotifiedCard';
import { PeopleGroup } from '@/features/road/roadside/PeopleGroup';
import { PlaceRow } from '@/features/road/roadside/PlaceRow';
import { messageAbout } from '@/features/road/roadside/people';
import { lastPlace, placeToSend, type RoadsidePlace, useRoadsidePlace } from '@/features/road/roadside/place';
import type { Incident, Notified } from '@/features/road/roadside/records';
import { SafetyCard } from '@/features/road/roadside/SafetyCard';
import { useTexts } from '@/i18n/i18n';
import { Button, ContentSheet, colors, ExternalLink, Group, ListRow, Screen, spacing } from '@/kit';
import { foregroundState } from '@/platform/device/foreground';
import { settings } from '@/platform/settings';

export default function RoadsideScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const isCompany = useSession().mode === 'company';
  const client = useQueryClient();
  const place = useRoadsidePlace();
  const { canManageEquipment } = useCapabilities();
  const truck = useDrivenTruck();
  // The assigned truck comes first. The user's only own truck stands in just for those who can
  // manage equipment; for others the unit stays unnamed, and the form gets null.
  const named = truck.assigned ?? (canManageEquipment ? truck.onlyOwn : undefined);
  // The form reports only what changed, and the change is merged into the current incident.
  // Editing the note therefore keeps the chosen kind.
  const [incident, setIncident] = useState<Incident>({ kind: 'breakdown', canMove: 'unsure', note: '' });
  // Null means that no alert has gone through yet. Once set, it takes the alert form away and puts
  // the notified card in its place.
  const [notified, setNotified] = useState<Notified | null>(null);
  const [failure, setFailure] = useState<unknown>(null);
  // True outside company mode, when the alert reached 0 people, or when it failed and none has
  // gone through since. With 2 people notified it is false even if an earlier try failed, because
  // `failure` counts only while `notified` is null.
  const isOnTheirOwn = !isCompany || notified?.count === 0 || (notified === null && failure !== null);
  // A note counts as unsaved until the alert is through. It is compared as typed, so a single
  // space counts too.
  useUnsavedWork(notified === null && incident.note !== '');

  // Kept apart from the tap handler because it runs after a wait for the place, by which time the
  // user may have gone to another app. The place may be null, and the message is still built.
  const openText = useWhileMounted((phone: string, at: RoadsidePlace | null) => {
    // Not over a call that was begun meanwhile.
    if (foregroundState() === 'active') void followLink(smsUrl(phone, messageAbout(incident, at, t), 'android'));
  });
  // A ref, so that calls still waiting see the newest number at once and counting a tap does not
  // render the screen.
  const taps = useRef(0);
  const text = async (phone: string) => {
    // Each call keeps its own number. If a second tap comes while the first still waits, the first
    // wakes with 1 against a count of 2 and opens nothing, and the second opens its text.
    const tap = ++taps.current;
    // A place already known is used without waiting. Only when there is none does the call wait
    // for one.
    const at = lastPlace(client) ?? (await placeToSend(client));
    // Only what was tapped last: whoever sees nothing taps again.
    if (tap === taps.current) openText(phone, at);
  };

  // The suggestion is made before the accident screen opens, so the note is there for it to start
  // from. Spaces around the note are dropped.
  const reportAccident = () => {
    accidentDraft.suggest(incident.note.trim());
    router.push('/accident');
  };

  // Serves both as the condition for the last group and as its link's parameters. It is falsy
  // without the right to manage equipment, while the truck is still being read, or without an own
  // truck. It takes `own` and not `named`, so an assigned truck alone does not bring up the link.
  // A `tire` incident asks for the `tires` service, and the other kinds for `repair`.
  const repair = canManageEquipment &&
    !truck.isPending &&
    truck.own && {
      equipable: truck.own.ulid,
      equipableType: 'truck',
      service: incident.kind === 'tire' ? 'tires' : 'repair',
    };

  return (
    <Screen>
      <AppHeader title={t('roadside.title')} onBack={close} />
      <ContentSheet keyboardAware contentStyle={{ gap: spacing.lg }}>
        <SafetyCard title={t('roadside.safeTitle')} body={t('roadside.safeBody')} />
        <PlaceRow
          place={place.data}
          isPending={place.isPending}
          isFetching={place.isFetching}
          onRetry={() => void place.refetch()}
        />
        {isCompany && notified === null ? (
          <AlertForm
            incident={incident}
            onChange={(changes) => setIncident((current) => ({ ...current, ...changes }))}
            unit={named?.unit_number ?? null}
            onNotified={setNotified}
            onFailed={setFailure}
          />
        ) : null}
        {notified === null ? null : <NotifiedCard {...notified} />}
        {isOnTheirOwn ? (
          <FallsAlone>
            <PeopleGroup onText={text} isUnheard={notified !== null || !isUnanswered(failure)} />
          </FallsAlone>
        ) : null}
        {isCompany && incident.kind === 'accident' ? (
          <Button variant="secondary" label={t('accident.start')} onPress={reportAccident} />
        ) : null}
        <HelpNearby place={place.data ?? null} />
        <Group title={t('roadside.relayTitle')} footnote={t('roadside.relayHint')}>
          <ListRow
            label={t('roadside.openRelay')}
            right={<ExternalLink size={18} color={colors.muted} />}
            chevron={false}
            onPress={() => followLink(settings.relayUrl)}
          />
        </Group>
        {repair ? (
          <Group title={t('roadside.afterTitle')}>
            <ListRow
              label={t('roadside.logRepair')}
              onPress={() => router.push({ pathname: '/equipment/maintenance-new', params: repair })}
            />
          </Group>
        ) : null}
      </ContentSheet>
    </Screen>
  );
}
