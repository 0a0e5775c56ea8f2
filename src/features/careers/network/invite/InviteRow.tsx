/*
 * Draws one contact as a person card that ends in either a pill or a button. The contact's state
 * decides which: settled states get a pill that can't be pressed, the others a button that invites
 * or connects. The row keeps no state of its own and leaves the work to the two handlers it is
 * given.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Check, colors, radius, spacing, Touchable, TouchMargin, useOneAtATime } from '@/kit';
import { PersonCard } from '../PersonCard';
import type { InviteContact } from '../records';
import type { ContactState } from './contacts';

/**
 * The handlers return their promises so that whoever calls them can tell when the work is over.
 */
type Actions = { state: ContactState; onInvite: () => Promise<unknown>; onConnect: () => Promise<unknown> };

export const InviteRow = ({
  contact: { id, name, phone, image },
  ...actions
}: Actions & { contact: InviteContact }) => (
  <PersonCard name={name} picture={image} caption={phone} testID={`invite-${id}`}>
    <StatusButton {...actions} id={id} />
  </PersonCard>
);

function StatusButton({ state, id, onInvite, onConnect }: Actions & { id: string }) {
  const { t } = useTexts();
  // Worked out before the early return below because the hook on the next line must run on every
  // render, also for a pill. For the pill states the value is `invite` and goes unused.
  const action = state === 'joined' ? 'connect' : 'invite';
  const press = useOneAtATime(action === 'connect' ? onConnect : onInvite);
  if (state === 'connected' || state === 'requested' || state === 'invited') {
    const isConnected = state === 'connected';
    return (
      <View style={[styles.pill, isConnected ? styles.connected : styles.waiting]} testID={`${state}-${id}`}>
        {isConnected ? <Check size={14} color={colors.success} strokeWidth={2.6} /> : null}
        <AppText variant="label" color={isConnected ? colors.success : colors.muted}>
          {t(`invite.${state}`)}
        </AppText>
      </View>
    );
  }
  return (
    <Touchable onPress={press} style={[styles.pill, styles[action]]} testID={`${action}-btn-${id}`}>
      <AppText variant="label" color={colors.onDark}>
        {t(`invite.${action}`)}
      </AppText>
      <TouchMargin x={4} y={6} />
    </Touchable>
  );
}

/**
 * `connect` and `invite` are looked up by the action's name, so these keys must match its values.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minWidth: 84,
    minHeight: 36,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
  },
  connected: { backgroundColor: colors.successBg },
  waiting: { borderWidth: 1.5, borderColor: colors.hairline3 },
  connect: { backgroundColor: colors.accentPurple },
  invite: { backgroundColor: colors.ink },
});
