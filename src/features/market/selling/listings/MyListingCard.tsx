/*
 * Draws one of the seller's listings as a card: cover, status, title, price and date, then the
 * figures, then the actions. Which actions appear is decided by offersOf, and presses go up
 * through the callbacks, so the card holds no state. An archived listing loses the row of small
 * buttons, yet the top of its card still calls onEdit.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Button,
  Card,
  colors,
  layout,
  MoreHorizontal,
  Rocket,
  radius,
  spacing,
  Touchable,
} from '@/kit';
import { PromotionBadge } from '../../cards/badges';
import { ListingPrice } from '../../cards/ListingPrice';
import { Photo } from '../../cards/photos';
import { listingStatusLabel, listingStatusTone } from '../../labels';
import { photosInOrder } from '../../photoOrder';
import type { ListingAction, MyListing } from '../../sellerRecords';
import { ListingFigures } from './ListingFigures';
import { ACTION_LABELS, dateCaption, offersOf, statusOf } from './listingOffers';
import { SmallAction } from './SmallAction';

type MyListingCardProps = {
  listing: MyListing;
  /**
   * Disables the status button alone; Edit, More and Boost can still be pressed while an action
   * runs.
   */
  isBusy: boolean;
  onEdit: () => void;
  /**
   * Gets the single action that offersOf names as the button. The actions behind More don't come
   * through here: onMore leaves them to the parent.
   */
  onAction: (action: ListingAction) => void;
  onMore: () => void;
  onBoost: () => void;
};

export function MyListingCard({ listing, isBusy, onEdit, onAction, onMore, onBoost }: MyListingCardProps) {
  const { t, language } = useTexts();
  // Taken through statusOf, as offersOf does, so that a listing without a status has the badge of
  // a draft as well as its button.
  const status = statusOf(listing);
  // No button comes back for pending_review, for example; the row then holds Edit and More.
  const { isArchived, button, canBoost } = offersOf(listing);
  // Null when there is no date to tell, and the line is then left out instead of standing blank.
  const caption = dateCaption(listing, t, language);
  // Also handed to the buttons below, whose labels are the same from card to card: the title tells
  // them apart for a screen reader.
  const about = listing.title ?? '';
  return (
    <Card style={layout.stack} testID={`my-listing-${listing.ulid}`}>
      <Touchable onPress={onEdit} style={styles.top}>
        <View style={styles.cover}>
          <Photo uri={photosInOrder(listing)[0]?.url} />
        </View>
        <View style={styles.texts}>
          <View style={styles.row}>
            <Badge tone={listingStatusTone(status)}>{listingStatusLabel(status, t)}</Badge>
            <PromotionBadge tier={listing.promotion} />
          </View>
          <AppText variant="cardTitle" numberOfLines={2}>
            {about}
          </AppText>
          <ListingPrice cents={listing.price_cents} period={listing.price_period} compact />
          {caption ? (
            <AppText variant="caption" numberOfLines={1}>
              {caption}
            </AppText>
          ) : null}
        </View>
      </Touchable>
      {status === 'rejected' && listing.reject_note ? (
        <AppText variant="caption" color={colors.danger}>
          {t('market.my.rejectNote', { note: listing.reject_note })}
        </AppText>
      ) : null}
      <ListingFigures listing={listing} />
      {isArchived ? null : (
        <View style={styles.row}>
          <SmallAction label={t('market.my.edit')} about={about} onPress={onEdit} />
          {button ? (
            <SmallAction
              label={t(ACTION_LABELS[button])}
              about={about}
              isBusy={isBusy}
              onPress={() => onAction(button)}
            />
          ) : null}
          <SmallAction label={t('market.my.more')} about={about} icon={MoreHorizontal} onPress={onMore} />
        </View>
      )}
      {canBoost ? (
        <Button
          variant="accent"
          label={t('market.my.boost')}
          about={about}
          trailingIcon={<Rocket size={17} color={colors.onDark} />}
          onPress={onBoost}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', gap: spacing.md },
  cover: { width: 92, height: 70, overflow: 'hidden', borderRadius: radius.cardSm },
  texts: { flex: 1, gap: 3 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
});
