/*
 * Shows the invite link with three ways to pass it on: copying it, picking a target tile, or
 * opening the system share sheet. The link and the texts around it are built once from the code,
 * and the tiles and the sheet get the same payload. While the code loads all three are disabled.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  Check,
  Copy,
  colors,
  layout,
  radius,
  Share2,
  Skeleton,
  spacing,
  Touchable,
} from '@/kit';
import { haptic } from '@/platform/device/haptics';
import { copyText } from '@/platform/sharing/clipboard';
import { inviteLink, withoutScheme } from './inviteLink';
import { ShareTiles } from './ShareTiles';
import { shareSystem } from './shareTargets';

const COPIED_MS = 2000;

/** Without a code it shares the web site's own address. */
export function ShareLinkCard({ code, loading }: { code: string | undefined; loading: boolean }) {
  const { t } = useTexts();
  // An undefined code yields the plain web address, also during loading; disabling the controls
  // until then keeps that address from going out too early.
  const url = inviteLink(code);
  // `text` leaves the link out, for targets that take it separately, while `message` has it built
  // in.
  const payload = {
    url,
    text: t('invite.share.text'),
    message: t('invite.message', { link: url }),
    subject: t('invite.share.subject'),
  };
  return (
    <Card style={layout.stackWide} testID="share-link-card">
      <View style={layout.stackXs}>
        <AppText variant="h3" role="heading" aria-level={2}>
          {t('invite.share.title')}
        </AppText>
        <AppText variant="caption">{t('invite.share.body')}</AppText>
      </View>
      <AddressRow url={url} loading={loading} />
      <ShareTiles payload={payload} disabled={loading} />
      <Button
        variant="secondary"
        label={t('invite.share.more')}
        trailingIcon={<Share2 size={16} color={colors.ink} />}
        onPress={() => shareSystem(payload)}
        disabled={loading}
        testID="share-system"
      />
      <AppText variant="caption" align="center">
        {t('invite.share.approvalNote')}
      </AppText>
    </Card>
  );
}

function AddressRow({ url, loading }: { url: string; loading: boolean }) {
  const { t } = useTexts();
  const [isCopied, setIsCopied] = useState(false);
  // Kept in a ref so that a later press and the cleanup reach the same timer without a render.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this the timer could fire after the row is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  function copy() {
    copyText(url).catch(() => {});
    haptic('selection');
    setIsCopied(true);
    // Each press restarts the full time. Pressing at 0 and again at 1500 ms keeps the mark until
    // 3500 ms; with the first timer still running it would vanish at 2000.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsCopied(false), COPIED_MS);
  }

  // Capitalized because JSX takes a lowercase name for a built-in element, not a variable.
  const Sign = isCopied ? Check : Copy;
  const color = isCopied ? colors.success : colors.accentPurple;
  return (
    <Touchable
      aria-label={t('invite.share.copy')}
      aria-valuetext={loading ? '' : withoutScheme(url)}
      disabled={loading}
      onPress={copy}
      style={styles.row}
      testID="share-copy"
    >
      <View style={layout.fill}>
        {loading ? (
          <Skeleton width="70%" />
        ) : (
          <AppText variant="label" numberOfLines={1} testID="share-link">
            {withoutScheme(url)}
          </AppText>
        )}
      </View>
      <Sign size={16} color={color} />
      <AppText variant="label" color={color}>
        {t(isCopied ? 'invite.share.copied' : 'invite.share.copy')}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderRadius: radius.button,
    backgroundColor: colors.chipBg,
  },
});
