/*
 * Shows a grid of share targets and sends the payload to the one pressed. The order comes from
 * `SHARE_TARGETS` and the look from `TILES`, whose type demands an entry for every target, so a
 * new target won't compile until it has one. A target that can't be opened gives way to the system
 * share sheet.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  colors,
  type LucideIcon,
  Mail,
  MessageCircle,
  MessageSquareText,
  MessagesSquare,
  Phone,
  radius,
  Send,
  spacing,
  Touchable,
  useOneAtATime,
} from '@/kit';
import { openShareTarget, SHARE_TARGETS, type SharePayload, type ShareTarget, shareSystem } from './shareTargets';

/** The sign is an icon or a letter. */
const TILES: Record<ShareTarget, [color: string, sign: LucideIcon | string]> = {
  whatsapp: ['#25D366', MessageCircle],
  telegram: ['#229ED9', Send],
  messenger: ['#0084FF', MessagesSquare],
  facebook: ['#1877F2', 'f'],
  x: ['#0F1419', 'X'],
  viber: ['#7360F2', Phone],
  sms: ['#34A853', MessageSquareText],
  email: ['#5F677E', Mail],
};

export function ShareTiles({ payload, disabled }: { payload: SharePayload; disabled: boolean }) {
  const { t } = useTexts();
  // `openShareTarget` tries the target's addresses in turn and answers false only when none
  // opened. Viber has a single address, so without its app the sheet comes at once; WhatsApp has a
  // web page to try first.
  const share = useOneAtATime(async (target: ShareTarget) => {
    if (!(await openShareTarget(target, payload))) await shareSystem(payload);
  });
  return (
    <View style={[styles.grid, disabled && styles.dimmed]}>
      {SHARE_TARGETS.map((target) => {
        // A string is drawn as a letter, anything else is rendered as an icon component, which is
        // why the variable is capitalized.
        const [backgroundColor, Sign] = TILES[target];
        const label = t(`invite.share.targets.${target}`);
        return (
          <Touchable
            key={target}
            aria-label={label}
            disabled={disabled}
            onPress={() => share(target)}
            style={styles.tile}
            testID={`share-${target}`}
          >
            <View style={[styles.disc, { backgroundColor }]}>
              {typeof Sign === 'string' ? (
                <AppText variant="h2" color={colors.onDark} style={styles.letter}>
                  {Sign}
                </AppText>
              ) : (
                <Sign size={22} color={colors.onDark} />
              )}
            </View>
            <AppText variant="caption" numberOfLines={1}>
              {label}
            </AppText>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * At a width of 25% four tiles fill a row, so eight targets make two. Only `rowGap` is set: a gap
 * between columns would push the fourth tile onto the next row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md },
  tile: { width: '25%', alignItems: 'center', gap: spacing.xs },
  disc: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: radius.full },
  letter: { fontSize: 22 },
  dimmed: { opacity: 0.5 },
});
