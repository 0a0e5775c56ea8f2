/*
 * Shows text styles, cards, groups, links, accordions, an address, an empty state and avatars, all
 * with fixed content. It keeps no state, so whatever opens or moves is up to the kit's components.
 * Text variants are read from typography itself, whereas card elevations come from a list kept by
 * hand.
 */
import { StyleSheet, View } from 'react-native';
import {
  Accordion,
  AppText,
  Avatar,
  Button,
  Card,
  CopyableAddress,
  colors,
  EmptyState,
  Group,
  IconTile,
  LinkCard,
  ListRow,
  spacing,
  Truck,
  typography,
} from '@/kit';
import { Section } from './Section';

/**
 * Object.keys is typed as string[], hence the cast. A variant added to typography shows up here by
 * itself.
 */
const VARIANTS = Object.keys(typography) as (keyof typeof typography)[];
/**
 * Unlike the variants, a new elevation has to be added here before it shows.
 */
const ELEVATIONS = ['none', 'list', 'card', 'button', 'feature', 'tabBar'] as const;
/**
 * One element for all the places that want this look; the empty state builds its own, as it needs
 * size 26 and a muted colour.
 */
const truck = <Truck size={18} color={colors.ink} strokeWidth={1.7} />;

export function TextSamples() {
  return (
    <>
      <Section title="AppText">
        {VARIANTS.map((variant) => (
          <AppText key={variant} variant={variant}>
            {variant} 1,234.56
          </AppText>
        ))}
      </Section>
      <Section title="Card">
        <View style={styles.cards}>
          {ELEVATIONS.map((elevation) => (
            <Card key={elevation} elevation={elevation}>
              <AppText variant="caption">{elevation}</AppText>
            </Card>
          ))}
        </View>
      </Section>
      <Section title="Group">
        <Group title="Unit 4021" aside="2 documents" footnote="Ask the office about anything that is missing.">
          <ListRow
            label="Registration"
            left={<IconTile>{truck}</IconTile>}
            right={<AppText>May 2027</AppText>}
            divider
          />
          <ListRow label="Insurance card" caption="On paper only" left={<IconTile>{truck}</IconTile>} />
        </Group>
      </Section>
      <Section title="LinkCard">
        <LinkCard icon={truck} title="Unit 4021" caption="Service due in 2,300 mi" elevation="list" />
      </Section>
      <Section title="Accordion">
        <Accordion
          title="Fuel"
          subtitle="3 fill-ups"
          icon={truck}
          right={<AppText variant="bodyStrong">$612.40</AppText>}
        >
          <AppText>128.4 gallons in Tulsa, Amarillo and Gallup.</AppText>
        </Accordion>
        <Accordion title="Always open" collapsible={false}>
          <AppText>No chevron, and a header that can't be pressed.</AppText>
        </Accordion>
      </Section>
      <Section title="CopyableAddress">
        <CopyableAddress name="Northline Cold Storage" lines={['1800 Dock Street', '', 'Amarillo, TX 79107']} />
      </Section>
      <Section title="EmptyState">
        <EmptyState
          icon={<Truck size={26} color={colors.muted3} strokeWidth={1.7} />}
          title="No loads yet"
          message="Loads that the office assigns to you appear here."
          action={<Button label="Try again" onPress={() => {}} fullWidth={false} />}
        />
      </Section>
      <Section title="Avatar">
        <View style={styles.cards}>
          <Avatar name="Dana Rivers" size={34} />
          <Avatar name="Dana Rivers" online />
          <Avatar name="Hector Salinas" online={false} size={56} />
          <Avatar name="Dana Rivers" uri={PORTRAIT} size={56} online />
        </View>
      </Section>
    </>
  );
}

/**
 * A data URI carries the picture itself, so this avatar needs no network. btoa throws on
 * characters beyond Latin-1, so the SVG must stay within them. The constant may stand below the
 * component because it is read only at render, after the whole module has run.
 */
const PORTRAIT = `data:image/svg+xml;base64,${btoa(
  '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" fill="#9ec3e6"/><circle cx="40" cy="30" r="14" fill="#7a5a44"/><path d="M12 80a28 28 0 0 1 56 0Z" fill="#b3362b"/></svg>',
)}`;

/**
 * Shared by the elevation cards and the avatars; centring lines up avatars of different sizes,
 * such as 34 and 56, in one row.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.lg },
});
