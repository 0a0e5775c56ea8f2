/*
 * Puts a `TitleRow` in a `Card` in a `Touchable`, so the whole card is one press target. Press
 * props go to the outside, looks to the card and the rest to the row, whose chevron shows by
 * default.
 */
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Card, type CardProps } from './Card';
import { TitleRow, type TitleRowProps } from './TitleRow';

type LinkCardProps = TitleRowProps &
  Pick<CardProps, 'elevation' | 'style'> &
  Pick<TouchableProps, 'onPress' | 'disabled' | 'testID'>;

/** A card that is one way to another screen. */
export const LinkCard = ({ elevation = 'none', style, onPress, disabled, testID, ...row }: LinkCardProps) => (
  <Touchable onPress={onPress} disabled={disabled} testID={testID}>
    <Card elevation={elevation} style={style}>
      <TitleRow {...row} />
    </Card>
  </Touchable>
);
