/*
 * Draws a card that opens another screen wherever it is pressed, with an icon, a title and a
 * chevron in its row.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Address } from '@/core/screen/address';
import { AppText, Card, type CardProps, ChevronRight, colors, layout } from '@/kit';
import { Opener } from '../Opener';

/**
 * An empty caption counts as none, so no blank line is left under the title.
 */
type TitleRowProps = { icon: ReactNode; title: string; caption?: string };

/** The head of a card that leads on. */
export const TitleRow = ({ icon, title, caption }: TitleRowProps) => (
  <View style={layout.row}>
    {icon}
    <View style={layout.texts}>
      <AppText variant="cardTitle">{title}</AppText>
      {caption ? <AppText variant="caption">{caption}</AppText> : null}
    </View>
    <ChevronRight size={18} color={colors.faint} />
  </View>
);

/**
 * The row's props are passed on as the rest of the card's own, so a prop added to the row reaches
 * it without a change in the card.
 */
type LinkCardProps = TitleRowProps & Pick<CardProps, 'elevation'> & { opens: Address; tint?: string; testID: string };

/** A card that is one way to another screen. */
export const LinkCard = ({ opens, elevation = 'none', tint = colors.surface, testID, ...row }: LinkCardProps) => (
  <Opener opens={opens} testID={testID}>
    <Card elevation={elevation} style={{ backgroundColor: tint }}>
      <TitleRow {...row} />
    </Card>
  </Opener>
);
