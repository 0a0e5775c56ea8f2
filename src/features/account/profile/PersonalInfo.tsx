/*
 * Shows the user's record as rows and opens one shared sheet for the field that was pressed. The
 * photo has no sheet; its row starts the photo hook's own choice. Values come from the session and
 * the marks for missing data from the badges, so the two can change at different times.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useAppBadges } from '@/core/session/badges';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import {
  Calendar,
  Camera,
  Card,
  colors,
  dotted,
  formatDateLong,
  formatPhone,
  Mail,
  Phone,
  radius,
  spacing,
  User,
  VenusAndMars,
} from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { FieldSheet } from './FieldSheet';
import { InfoRow } from './InfoRow';
import { genderLabel, type ProfileField } from './profileFields';
import { useProfilePhoto } from './useProfilePhoto';

/** The user's own data, each row with its editor. */
export function PersonalInfo() {
  const { t, language } = useTexts();
  const { user } = useSession();
  // Until the badges are loaded nothing counts as missing: an empty phone shows a dash first, and
  // the note that it isn't added only once the server lists it.
  const missing = useAppBadges().data?.account.profile_missing ?? [];
  const photo = useProfilePhoto();
  // The sheet keeps its content while it slides away.
  const [sheet, setSheet] = useState<{ field: ProfileField; isOpen: boolean }>({ field: 'name', isOpen: false });

  // These props are spread first in each row, so what follows wins: gender and e-mail set
  // isMissing back to false whatever the list says.
  const row = (field: ProfileField) => ({
    isMissing: missing.includes(field),
    divider: true,
    // The field and isOpen change together, so the sheet doesn't open on the field edited before.
    onPress: () => setSheet({ field, isOpen: true }),
    testID: `row-${field}`,
  });

  // InfoRow puts a dash only in place of null, so an empty e-mail or phone is turned into null
  // with ||; ?? would let the empty string through and leave a blank line.
  return (
    <Card padded={false} style={styles.card} testID="profile-fields">
      <InfoRow
        icon={Camera}
        label={t('profile.photo.title')}
        value={t(user?.avatar_url ? 'profile.photo.set' : 'profile.photo.unset')}
        isMissing={missing.includes('photo')}
        right={photo.isBusy ? <ActivityIndicator color={colors.accentPurple} /> : thumbnail(user?.avatar_url)}
        onPress={photo.choose}
        testID="row-photo"
      />
      <InfoRow
        {...row('name')}
        icon={User}
        label={t('profile.name')}
        value={user?.name ? dotted(user.name, user.nickname) : null}
      />
      <InfoRow
        {...row('gender')}
        icon={VenusAndMars}
        label={t('profile.gender')}
        value={genderLabel(user?.gender, t)}
        isMissing={false}
      />
      <InfoRow
        {...row('email')}
        icon={Mail}
        label={t('profile.email')}
        value={user?.email || null}
        isMissing={false}
        isVerified={Boolean(user?.email) && user?.email_verified !== false}
      />
      <InfoRow
        {...row('phone')}
        icon={Phone}
        label={t('profile.phone')}
        value={formatPhone(user?.phone) || null}
        isVerified={Boolean(user?.phone)}
      />
      <InfoRow {...row('dob')} icon={Calendar} label={t('profile.dob')} value={formatDateLong(user?.dob, language)} />
      <FieldSheet
        field={sheet.field}
        visible={sheet.isOpen}
        onClose={() => setSheet((shown) => ({ ...shown, isOpen: false }))}
      />
    </Card>
  );
}

/**
 * Null lets InfoRow fall back to its dot for a missing field. A picture, like the spinner, takes
 * the dot's place even while the server still lists the photo.
 */
const thumbnail = (uri: string | null | undefined) =>
  uri ? <Picture uri={uri} style={styles.thumbnail} testID="profile-photo" /> : null;

const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.screen },
  thumbnail: { width: 34, height: 34, borderRadius: radius.iconTile },
});
