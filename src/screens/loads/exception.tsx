/*
 * Takes a driver's report of an exception on a load and moves on to the camera for its photos. The
 * route parameters prefill the form; sending puts the report in the offline queue and then
 * replaces this screen with the upload screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTextParams } from '@/core/screen/useTextParams';
import { ExceptionForm } from '@/features/loads/exception/ExceptionForm';
import { EXCEPTION_KINDS, type ExceptionEntries, exceptionReport } from '@/features/loads/exception/exceptionReport';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';
import { offlineQueue } from '@/outbox/offlineQueue';

/** Opened with `load`, `number` and `stop`, and with what is known already: `kind`, `expected`, `found`, `trailer`. */
export default function LoadExceptionScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const given = useTextParams('load', 'number', 'stop', 'kind', 'expected', 'found', 'trailer');
  // Only plain digits count as a stop: '2' gives 2, while '', '-1' and '1.5' give null. The test
  // is needed because `Number('')` would be 0.
  const stop = /^\d+$/.test(given.stop) ? Number(given.stop) : null;
  // A `kind` that isn't in the list, or none at all, starts the form on 'trailer_damage'.
  const initial = {
    kind: EXCEPTION_KINDS.find((kind) => kind === given.kind) ?? 'trailer_damage',
    expectedSeal: given.expected,
    foundSeal: given.found,
    trailer: given.trailer,
    note: '',
  };

  // The report is queued before leaving, so it doesn't depend on photos being taken.
  const send = (entries: ExceptionEntries) => {
    offlineQueue.enqueueLoadException({
      loadUlid: given.load,
      loadNumber: given.number || null,
      payload: exceptionReport(entries, stop),
    });
    // `replace` takes the sent form out of the history, so going back from the upload can't land
    // on it and send it twice. `stopSequence` is left out when there is no stop; the test is
    // against null so that stop 0 still goes along.
    router.replace({
      pathname: '/upload',
      params: {
        loadUlid: given.load,
        loadNumber: given.number,
        defaultType: 'photo',
        lockType: '1',
        photoStage: 'exception',
        ...(stop !== null && { stopSequence: String(stop) }),
        title: t(`exception.kind.${entries.kind}`),
        autoCapture: '1',
      },
    });
  };

  return (
    <Screen>
      <AppHeader title={t('exception.title')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" keyboardAware contentStyle={{ gap: spacing.lg }}>
        <ExceptionForm initial={initial} onSend={send} />
      </ContentSheet>
    </Screen>
  );
}
