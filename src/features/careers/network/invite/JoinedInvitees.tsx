/*
 * Lists the people who joined through the user's link and tells those who still await approval
 * from the active ones; without data or with an empty list it renders nothing.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, colors } from '@/kit';
import { CardSection } from '../../CardSection';
import { PersonCard } from '../PersonCard';
import { useJoinedInvitees } from '../queries';

export function JoinedInvitees() {
  const { t } = useTexts();
  const { data: joined = [] } = useJoinedInvitees();
  if (joined.length === 0) return null;
  // Names can repeat, so the key adds the place: two Hectors become `Hector 0` and `Hector 1`.
  return (
    <CardSection title={t('invite.joinedTitle', { count: joined.length })} testID="invite-joined">
      {joined.map(({ name, pending_approval: isPending }, place) => (
        <PersonCard key={`${name} ${String(place)}`} name={name}>
          <AppText variant="caption" color={isPending ? colors.muted : colors.success}>
            {t(isPending ? 'invite.joinedPending' : 'invite.joinedActive')}
          </AppText>
        </PersonCard>
      ))}
    </CardSection>
  );
}
