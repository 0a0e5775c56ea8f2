/*
 * Draws the bar with the call and message buttons at the bottom of a listing. It decides only what
 * is shown and enabled; revealing the phone number and opening the message sheet are left to the
 * contact object. The call button disappears only when the listing says false to calls, so a
 * missing value leaves it there.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, layout, Phone, radius, spacing, Touchable } from '@/kit';
import type { ListingDetail } from '../records';
import type { Contact } from './useContact';

/** Lies over the lower edge of a listing. */
export function ContactFooter({ listing, contact }: { listing: ListingDetail; contact: Contact }) {
  const { t } = useTexts();
  // The larger of the inset and the usual spacing is used, not their sum: phones without an inset
  // still get a margin, and the others don't get a double one.
  const { bottom } = useSafeAreaInsets();
  // Being muted turns off both buttons. A message on its way turns off only the call, so the sheet
  // can still be opened meanwhile.
  const { isMuted, isSending } = contact;
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.md) }]}>
      {listing.calls_allowed !== false && (
        <Touchable
          disabled={isMuted || isSending}
          onPress={contact.revealPhone}
          style={[layout.fill, styles.call, isMuted && styles.off]}
          pressedOpacity={0.85}
          testID="listing-call"
        >
          <Phone size={18} color={colors.onDark} />
          <AppText variant="cardTitle" color={colors.onDark}>
            {t('market.detail.call')}
          </AppText>
        </Touchable>
      )}
      <Button
        label={t(listing.kind === 'service' ? 'market.cards.contact' : 'market.detail.message')}
        disabled={isMuted}
        onPress={contact.open}
        style={layout.fill}
        testID="listing-message"
      />
    </View>
  );
}

/**
 * The bar is out of the layout and covers what lies beneath, so the content that scrolls under it
 * needs free room at its end. Its background has to stay opaque for the same reason.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    gap: spacing.sm,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.screen,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
    backgroundColor: colors.surface,
  },
  call: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: radius.button,
    backgroundColor: colors.green,
  },
  off: { opacity: 0.5 },
});
