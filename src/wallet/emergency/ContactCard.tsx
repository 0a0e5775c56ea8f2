/*
 * Shows one emergency contact as a card from which the person can be edited, called, mailed or
 * deleted. The record comes from the parent and editing goes back to it through onEdit, while the
 * links and the delete run from here. Delete asks first, and only a confirmed question leads to
 * the request. The card keeps no copy of the contact, so what it shows changes only with the
 * record it is given.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { followLink, telUrl } from '@/core/links/followLink';
import { hasText, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Avatar,
  Badge,
  Card,
  colors,
  formatPhone,
  IconButton,
  type LucideIcon,
  layout,
  Mail,
  Phone,
  spacing,
  Touchable,
  Trash2,
  useOneAtATime,
} from '@/kit';
import { type EmergencyContact, useDeleteEmergencyContact } from '../emergencyContacts';

type ContactCardProps = { contact: EmergencyContact; onEdit: () => void };

/**
 * Two touch areas call onEdit: the inner one around the avatar and name is the button for a screen
 * reader, the outer one catches presses on the rest of the card. The delete button stands beside
 * the inner one, so its label doesn't run into the person's.
 */
export function ContactCard({ contact, onEdit }: ContactCardProps) {
  const { t } = useTexts();
  const { ulid, name, phone, email, relationship, is_primary } = contact;
  // A relationship without a translation is shown as it came. With none at all this key ends in
  // "null" or "undefined", but the caption that would use it isn't drawn then.
  const relationshipKey = `wallet.emergency.rel.${relationship}`;
  return (
    // A screen reader takes whatever is in a button for its label, so the card itself is none.
    <Touchable accessible={false} focusable={false} pressedOpacity={1} onPress={onEdit} testID={`ec-${ulid}`}>
      <Card style={styles.card}>
        <View style={styles.line}>
          <Touchable onPress={onEdit} style={styles.person}>
            <Avatar name={name.trim() || '?'} />
            <View style={styles.texts}>
              <AppText variant="cardTitle" numberOfLines={1}>
                {name}
              </AppText>
              <View style={layout.rowSm}>
                {is_primary ? <Badge tone="info">{t('wallet.emergency.primaryBadge')}</Badge> : null}
                {relationship ? (
                  <AppText variant="caption">{hasText(relationshipKey) ? t(relationshipKey) : relationship}</AppText>
                ) : null}
              </View>
            </View>
          </Touchable>
          <DeleteButton contact={contact} />
        </View>
        <View style={styles.actions}>
          <Action icon={Phone} text={formatPhone(phone)} onPress={() => followLink(telUrl(phone))} />
          {email ? (
            <Action icon={Mail} text={email} onPress={() => followLink(`mailto:${email}`)} />
          ) : (
            <AppText variant="caption" color={colors.warning} style={styles.noEmail}>
              {t('wallet.emergency.noEmail')}
            </AppText>
          )}
        </View>
      </Card>
    </Touchable>
  );
}

/**
 * Both the row and its text may shrink, so a long e-mail address is cut to one line instead of
 * pushing past the card's edge.
 */
function Action({ icon: Icon, text, onPress }: { icon: LucideIcon; text: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.action}>
      <Icon size={16} color={colors.accentPurple} strokeWidth={2} />
      <AppText variant="label" color={colors.accentPurple} numberOfLines={1} style={styles.actionText}>
        {text}
      </AppText>
    </Touchable>
  );
}

function DeleteButton({ contact: { ulid, name } }: { contact: EmergencyContact }) {
  const { t } = useTexts();
  const { mutateAsync: remove } = useDeleteEmergencyContact();
  // The promise lasts through both the question and the request, so the press counts as running
  // until the delete is settled. The catch hands a failed delete to showFailure, and the rejection
  // goes no further.
  const press = useOneAtATime(async () => {
    const question = { title: t('wallet.emergency.deleteTitle', { name }), action: t('wallet.emergency.delete') };
    if (await askToConfirm(question)) await remove(ulid).catch(showFailure);
  });
  return (
    <IconButton
      icon={Trash2}
      label={t('wallet.emergency.delete')}
      about={name}
      color={colors.muted}
      onPress={press}
      testID={`ec-delete-${ulid}`}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, paddingRight: spacing.xs, paddingBottom: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center' },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 4 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, paddingRight: spacing.md },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1, minHeight: 48 },
  actionText: { flexShrink: 1 },
  // Takes only what the phone number leaves.
  noEmail: { flex: 1 },
});
