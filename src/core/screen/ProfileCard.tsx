/*
 * Shows the signed-in user with portrait, name, role and email, and names the profile fields that
 * are still missing. `ProfileCard` turns those fields into one sentence, which `Person` draws and
 * the button speaks. With `onPress` the whole card is wrapped in a touchable; without it the same
 * card stands alone.
 */
import { StyleSheet, View } from 'react-native';
import { useAppBadges } from '@/core/session/badges';
import { useSession } from '@/core/session/useSession';
import { hasText, type Translate, useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, ChevronRight, colors, IconTile, joined, layout, radius, Touchable } from '@/kit';
import { Picture } from '@/platform/ui/Picture';

type ProfileCardProps = {
  /** Makes the card a button. */
  onPress?: () => void;
  testID?: string;
};

/** Who is signed in, and what the server still misses about them. */
export function ProfileCard({ onPress, testID = 'profile-card' }: ProfileCardProps) {
  const { t } = useTexts();
  const { user, activeCompany } = useSession();
  // Until the badges have loaded this is empty, so no warning is shown.
  const fields = useAppBadges().data?.account.profile_missing ?? [];
  const missing =
    fields.length > 0
      ? t('badges.completeProfile', { fields: fields.map((field) => fieldText(field, t)).join(', ') })
      : null;
  const card = (
    <Card style={layout.row} testID={testID}>
      <Portrait name={user?.name ?? ''} uri={user?.avatar_url} />
      <Person missing={missing} />
      {onPress ? <ChevronRight size={16} color={colors.faint2} strokeWidth={2} /> : null}
    </Card>
  );
  if (!onPress) return card;
  // The button is read out as one element: the name as its label; the role, email and missing
  // fields as its value.
  return (
    <Touchable
      aria-label={user?.name}
      aria-valuetext={joined([activeCompany?.role, user?.email, missing], ', ')}
      onPress={onPress}
      testID="open-profile"
      pressedOpacity={0.9}
    >
      {card}
    </Touchable>
  );
}

function Person({ missing }: { missing: string | null }) {
  const { user, activeCompany } = useSession();
  return (
    <View style={layout.texts}>
      <View style={layout.rowSm}>
        <AppText variant="h3" numberOfLines={1} style={styles.name}>
          {user?.name || '—'}
        </AppText>
        {activeCompany?.role ? <Badge tone="info">{activeCompany.role.toUpperCase()}</Badge> : null}
      </View>
      {user?.email ? (
        <AppText variant="caption" numberOfLines={1}>
          {user.email}
        </AppText>
      ) : null}
      {missing ? (
        <AppText variant="caption" color={colors.warning} numberOfLines={2} testID="profile-missing">
          {missing}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * A field that has no text of its own is shown by its raw name, so a new one from the server still
 * appears.
 */
function fieldText(field: string, t: Translate): string {
  const key = `badges.profileField.${field}`;
  return hasText(key) ? t(key) : field;
}

/**
 * Shared by picture and initials, so both take the same room.
 */
const SIZE = 48;

function Portrait({ name, uri }: { name: string; uri: string | null | undefined }) {
  if (uri) return <Picture uri={uri} style={styles.picture} testID="profile-avatar-image" />;
  return (
    <IconTile size={SIZE} background={colors.inkAlt}>
      <AppText variant="cardTitle" color={colors.onDark}>
        {firstAndLastInitial(name)}
      </AppText>
    </IconTile>
  );
}

/**
 * Takes the first letter of the first and last words: "  ana maría de la cruz " gives "AC".
 */
export function firstAndLastInitial(name: string): string {
  const words = name.trim().split(/\s+/);
  // A single word is taken once, so "Cher" gives "C" and not "CC".
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words;
  // Spreading splits by code point, so a character outside the basic range isn't cut in half. An
  // empty name still splits into one empty word, which becomes "?".
  return ends
    .map((word = '') => [...word][0] ?? '?')
    .join('')
    .toUpperCase();
}

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: radius.iconTileLg },
  name: { flexShrink: 1 },
});
