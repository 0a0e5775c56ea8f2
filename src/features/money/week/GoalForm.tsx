/*
 * Edits the weekly goal and its reminder switch. The form holds only what the user has touched;
 * what is drawn, checked and sent comes from laying those touches over the stored settings. Both
 * the save button and the button that clears the goal end in the same save function, which closes
 * the form once the update has succeeded.
 */
import { useForm } from '@/core/form/useForm';
import { Unread } from '@/core/screen/Unread';
import { Button, Card, FormError, FormFields, layout, parseAmount, SwitchRow, TextField } from '@/kit';
import { type PersonalSettings, useIsSavingSettings, useSettings, useUpdateSettings } from '../personalSettings';
import { useMoneyTexts } from '../shared/useMoneyTexts';

/** Null until the user touches it, so that settings which arrive late fill in only the rest. */
const UNTOUCHED = { weekly_goal_cents: null as string | null, goal_push_enabled: null as boolean | null };

export function GoalForm({ onDone }: { onDone: () => void }) {
  const { t, dollars } = useMoneyTexts();
  const read = useSettings();
  const { mutateAsync: update } = useUpdateSettings();
  const isSaving = useIsSavingSettings();
  const stored = read.data;
  // Zero stands both for no goal and for settings not yet read; in either case the clear button
  // stays away.
  const storedGoal = stored?.weekly_goal_cents ?? 0;

  // A touched value wins, then the stored one, then the default. Only null falls through, so a
  // field the user has emptied stays empty. A stored 100050 cents shows as "1001", because 1000.5
  // is rounded to whole dollars.
  const shown = (typed: typeof UNTOUCHED) => ({
    goal: typed.weekly_goal_cents ?? (storedGoal > 0 ? String(Math.round(storedGoal / 100)) : ''),
    reminds: typed.goal_push_enabled ?? stored?.goal_push_enabled ?? true,
  });

  // With no changes there is no request, and the form simply closes. A rejected update skips
  // onDone, so the form stays open.
  async function save(changes: Partial<PersonalSettings>) {
    if (Object.keys(changes).length > 0) await update(changes);
    onDone();
  }

  const form = useForm({
    initial: UNTOUCHED,
    // Checks the text on screen, which may be the stored goal rather than typed text. Zero is
    // refused, while a blank field passes and is sent as null, meaning no goal.
    check: (typed) => {
      const cents = parseAmount(shown(typed).goal);
      return cents === 'unreadable' || cents === 0 ? { weekly_goal_cents: t('earnings.goalInvalid') } : undefined;
    },
    send: (typed) => {
      const { goal, reminds } = shown(typed);
      const cents = parseAmount(goal);
      // Without the stored settings, an untouched field says nothing about them.
      return save({
        ...((stored || typed.weekly_goal_cents !== null) && {
          weekly_goal_cents: typeof cents === 'number' ? cents : null,
        }),
        ...((stored || typed.goal_push_enabled !== null) && { goal_push_enabled: reminds }),
      });
    },
    title: t('earnings.weeklyGoal'),
  });
  // The field's value must come after the spread field props below, so that the stored goal shows
  // until the user types.
  const { goal, reminds } = shown(form.values);

  return (
    <FormFields isSending={isSaving} style={layout.stack}>
      <Card>
        <TextField
          label={t('earnings.goalAmount')}
          placeholder="2500"
          hint={t('earnings.goalHint')}
          keyboardType="number-pad"
          {...form.field('weekly_goal_cents')}
          value={goal}
        />
      </Card>
      <Card>
        <SwitchRow
          label={t('earnings.goalPush')}
          hint={t('earnings.goalPushHint')}
          value={reminds}
          onChange={(isOn) => form.set({ goal_push_enabled: isOn })}
        />
      </Card>
      <FormError text={form.errors.banner ?? form.errors.goal_push_enabled} />
      <Button label={t('common.save')} onPress={form.submit} loading={isSaving} />
      {storedGoal === 0 ? null : (
        <Button
          variant="secondary"
          label={t('earnings.clearGoal', { amount: dollars(storedGoal) })}
          onPress={() => form.attempt(() => save({ weekly_goal_cents: null }))}
          disabled={isSaving}
        />
      )}
      {read.isLoadingError ? <Unread read={read} /> : null}
    </FormFields>
  );
}
