/*
 * Draws the small marks for promotion and verification. A Look holds the icon and colors of a
 * mark, and Tag turns it into a bordered label, so PromotionBadge and VerifiedBadge differ only in
 * the look and text they hand over. VerifiedMark draws its own row without Tag.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BadgeCheck, Crown, colors, type LucideIcon, Rocket, radius, Star } from '@/kit';
import type { PromotionTier } from '../records';

/**
 * Also the ground behind pictures in the grid cards, so a change here shows there too.
 */
export const LIGHT_BLUE = '#e3edfd';

/**
 * Without a border color of its own, a look takes its background for the border.
 */
type Look = { icon: LucideIcon; background: string; color: string; border?: string };

/**
 * The Record type makes the compiler ask for a look whenever a tier is added. Each tier also needs
 * a text under market.promotion.
 */
const TIERS: Record<PromotionTier, Look> = {
  top: { icon: Rocket, background: colors.accentPurple, color: colors.onDark },
  featured: { icon: Star, background: LIGHT_BLUE, color: '#0b1b3b' },
  premium: { icon: Crown, background: '#fff4d6', color: '#8a5a00', border: '#f1d38a' },
};

const VERIFIED: Look = { icon: BadgeCheck, background: LIGHT_BLUE, color: colors.accentPurple };

/** Nothing without a tier, or for one that this version doesn't know. */
export function PromotionBadge({ tier }: { tier: PromotionTier | null | undefined }) {
  const { t } = useTexts();
  // Tiers come from the server, so the type alone proves nothing. The own-key check also turns
  // down names that every object inherits, such as "toString", which a plain lookup would find.
  if (!tier || !Object.hasOwn(TIERS, tier)) return null;
  return <Tag look={TIERS[tier]} iconSize={10} text={t(`market.promotion.${tier}`)} />;
}

export function VerifiedBadge() {
  const { t } = useTexts();
  return <Tag look={VERIFIED} iconSize={11} text={t('market.verified')} />;
}

/** The same in plain words, without a ground. */
export function VerifiedMark() {
  const { t } = useTexts();
  return (
    <View style={styles.mark}>
      <BadgeCheck size={14} color={colors.accentPurple} />
      <AppText variant="caption" color={colors.accentPurple}>
        {t('market.verified')}
      </AppText>
    </View>
  );
}

function Tag({ look, iconSize, text }: { look: Look; iconSize: number; text: string }) {
  // The border is drawn even when it can't be seen, so tags with and without a border color have
  // the same size.
  const { icon: Icon, background, color, border = background } = look;
  return (
    <View style={styles.place}>
      <View style={[styles.tag, { backgroundColor: background, borderColor: border }]}>
        <Icon size={iconSize} color={color} />
        <AppText variant="badge" color={color}>
          {text}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the tag as narrow as its content in a column, and leaves its height in a row to the row.
  place: { flexDirection: 'row' },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: radius.badge,
  },
});
