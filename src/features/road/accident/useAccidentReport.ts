import { useEffect, useRef, useState } from 'react';
import { useNow } from '@/core/screen/useNow';
import { useOptionalSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { offlineQueue } from '@/outbox/offlineQueue';
import { showDialog } from '@/platform/ui/dialogs';
import { useRoadsidePlace } from '../roadside/place';
import { accidentDraft, useAccidentDraft } from './draft';
import { resumePhotos } from './photos';
import { ACCIDENT_STEPS, type AccidentDraft, type AccidentStep } from './records';
import { reportOf } from './report';

/** When a report was begun longer ago, the driver may have left the scene, or may mean a new accident. */
const SCENE_MS = 600_000;

type ChangeReport = (changes: Partial<AccidentDraft>) => void;

/** The report that is being entered, the step that shows, and the way into the outbox. */
export function useAccidentReport() {
  const { t } = useTexts();
  const companies = useOptionalSession()?.companies ?? [];
  const draft = useAccidentDraft();
  // Also when the clock has been put back since.
  const isOld = Math.abs(useNow() - Date.parse(draft.begun ?? '')) > SCENE_MS;
  const [wasBegun, setWasBegun] = useState(draft.begun !== null);
  const [step, setStep] = useState(draft.step);
  // While the form is open, `ResumedRow` comes by itself only on the review. Elsewhere it waits for the next step, or
  // it would push away the field in which somebody types.
  const isResumed = wasBegun || draft.refusal !== null || (isOld && step === 'review');
  const [itemId, setItemId] = useState<string | null>(null);
  const wasSent = useRef(false);
  const [isPlaceAsked, setIsPlaceAsked] = useState(false);
  const isPlaceOnRequest = isOld && !isPlaceAsked;
  // Whoever finishes a report at the hotel must not give the hotel as the place of the accident.
  const current = useRoadsidePlace({ enabled: draft.place === null && itemId === null && !isPlaceOnRequest });
  const here = isPlaceOnRequest ? null : current.data;

  useEffect(() => void resumePhotos(), []);

  const place = draft.place ?? here ?? null;

  // The report keeps the first place that it gets, so it waits for a running read: until then an earlier place shows.
  const found = current.isFetching ? null : here;
  const lacksPlace = draft.begun !== null && draft.place === null;
  useEffect(() => {
    if (lacksPlace && found) accidentDraft.change({ place: found });
  }, [lacksPlace, found]);

  const change: ChangeReport = (changes) => accidentDraft.change({ step, ...changes });

  const goTo = (next: AccidentStep) => {
    setStep(next);
    if (isOld) setWasBegun(true);
    if (draft.begun !== null) change({ step: next });
  };

  const send = () => {
    if (wasSent.current) return;
    if (draft.description.trim() === '') {
      goTo('what');
      showDialog({ title: t('accident.describeFirst') });
      return;
    }
    wasSent.current = true;
    // The time of the accident, not that of the hotel.
    const occurredAt = draft.begun ?? new Date().toISOString();
    const item = offlineQueue.enqueueAccident({
      payload: reportOf(draft, { occurredAt, place }),
      photos: draft.photos,
      // A company that the driver has left would refuse the report: then the present one gets it.
      ...(companies.some(({ ulid }) => ulid === draft.company) && { company: draft.company }),
    });
    accidentDraft.release();
    // On a full phone the outbox finds room for the report only now.
    void offlineQueue.flush();
    setItemId(item.id);
  };

  /** With the report that is there now: a new one, or one that the server refused. */
  const goOn = () => {
    wasSent.current = false;
    setIsPlaceAsked(false);
    setItemId(null);
    setWasBegun(false);
    setStep(accidentDraft.get().step);
    void resumePhotos();
  };

  return {
    draft,
    change,
    step,
    /** Goes this many steps on, or back. */
    move: (by: 1 | -1) => goTo(ACCIDENT_STEPS[ACCIDENT_STEPS.indexOf(step) + by] ?? step),
    place,
    isPlacePending: place === null && !isPlaceOnRequest && current.isPending,
    isLocating: current.isFetching,
    locate: place
      ? undefined
      : () => {
          setIsPlaceAsked(true);
          void current.refetch();
        },
    /** Photos that are on their way into the report, which must not leave without them. */
    isPreparing: draft.unprepared.length > 0,
    isResumed,
    startOver: async () => {
      await accidentDraft.discard();
      goOn();
    },
    send,
    goOn,
    /** Of the report in the outbox, once it is there. */
    itemId,
  };
}

export type AccidentForm = ReturnType<typeof useAccidentReport>;
