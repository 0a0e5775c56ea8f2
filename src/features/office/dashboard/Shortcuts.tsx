/*
 * Offers the ways from the Home tab to other screens: chips for what needs attention, three tiles
 * and the account row. `attentionChips` decides which chips there are and how they read; here they
 * are only drawn and, for the approvals, made to lead somewhere.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Card,
  ChevronRight,
  ClipboardCheck,
  colors,
  ListRow,
  type LucideIcon,
  layout,
  Megaphone,
  Route,
  spacing,
  Touchable,
  User,
  wholeWords,
} from '@/kit';
import { useApprovalCount } from '../queries';
import type { OfficeAttention } from '../records';
import { attentionChips } from './rules';

/**
 * Only the approvals chip can be pressed. The others get no `onPress`, don't fade under a finger
 * and are not an accessible element of their own, so they don't pass for buttons.
 */
export function AttentionChips({ attention }: { attention: OfficeAttention }) {
  const { t } = useTexts();
  const router = useRouter();
  // The count of the queue goes before the dashboard's own, so that chip and list agree: with 2 in
  // the queue and 4 on the dashboard it says 2. A count of 0 is kept by `??` too and takes the
  // chip away; the dashboard's number serves only while there is no count.
  const chips = attentionChips({ ...attention, approvals: useApprovalCount() ?? attention.approvals }, t);
  // Comes after all the hooks, which must run in every render. Without it an empty strip would
  // still take up space.
  if (chips.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
      testID="office-attention"
    >
      {chips.map(({ key, text, tone }) => (
        <Touchable
          key={key}
          {...(key === 'approvals'
            ? { onPress: () => router.push('/(tabs)/activity') }
            : { accessible: false, pressedOpacity: 1 })}
          style={styles.chip}
          testID={`office-chip-${key}`}
        >
          <Badge tone={tone} style={styles.badge}>
            {text}
          </Badge>
        </Touchable>
      ))}
    </ScrollView>
  );
}

export function Tiles() {
  const { t } = useTexts();
  const router = useRouter();
  // `as const` keeps the names and routes as literals, so `office.${name}` and the route keep
  // their exact types. The name also makes the key and the testID.
  const tiles = [
    ['approvals', ClipboardCheck, '/(tabs)/activity'],
    ['trips', Route, '/(tabs)/loads'],
    ['announce', Megaphone, '/office/announce'],
  ] as const;
  return (
    <View style={styles.tiles}>
      {tiles.map(([name, icon, route]) => (
        <Tile
          key={name}
          icon={icon}
          label={t(`office.${name}`)}
          onPress={() => router.push(route)}
          testID={`office-tile-${name}`}
        />
      ))}
    </View>
  );
}

/** The office's headers have no picture of the user: this leads to the driver view, the settings and signing out. */
export function AccountRow() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Card padded={false} style={styles.account}>
      <ListRow
        icon={User}
        label={t('home.account')}
        onPress={() => router.push('/(tabs)/more')}
        testID="office-account"
      />
    </Card>
  );
}

/**
 * All but `icon` and `label` is spread onto the `Touchable`.
 */
type TileProps = { icon: LucideIcon; label: string; onPress: () => void; testID: string };

/**
 * `icon` is renamed to `Icon` because JSX takes a lowercase tag for a built-in element and not for
 * a variable.
 */
const Tile = ({ icon: Icon, label, ...button }: TileProps) => (
  <Touchable {...button} style={layout.fill} pressedOpacity={0.8}>
    <Card style={styles.tileCard}>
      <View style={styles.tileTop}>
        <Icon size={20} color={colors.accentPurple} />
        <ChevronRight size={14} color={colors.faint} />
      </View>
      <AppText variant="label" {...wholeWords(label)}>
        {label}
      </AppText>
    </Card>
  </Touchable>
);

/**
 * The chips have vertical padding to make them easier to hit, and the strip's negative margin of
 * the same size takes it back, so the gaps to the neighbours stay as they were. Change `chip` and
 * `strip` together; the same goes for the horizontal padding of `chips`.
 */
const styles = StyleSheet.create({
  // From edge to edge, so that a cut chip shows that there are more.
  strip: { marginHorizontal: -spacing.screen, marginVertical: -spacing.sm },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.screen },
  chip: { paddingVertical: spacing.sm },
  badge: { paddingVertical: 7, paddingHorizontal: 10 },
  tiles: { flexDirection: 'row', gap: spacing.sm },
  tileCard: { flexGrow: 1, gap: spacing.sm, padding: spacing.md },
  tileTop: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  account: { paddingHorizontal: spacing.screen },
});
