import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '../theme/AppText';
import { ChevronRight } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors } from '../theme/tokens';
import { TextBeside } from './TextBeside';

export type TitleRowProps = {
  icon?: ReactNode;
  title: string;
  /** Of the title and the chevron. */
  color?: string | undefined;
  /** A text, or whatever else stands under the title. */
  caption?: ReactNode;
  /** A value, a badge or a count, before the chevron. */
  right?: ReactNode;
  chevron?: boolean | undefined;
  /** "bodyStrong" among rows of a kind. */
  variant?: 'cardTitle' | 'bodyStrong';
};

/** An icon, a title over its caption, and the sign that there is more behind it. */
export const TitleRow = ({
  icon,
  title,
  color,
  caption,
  right,
  chevron = true,
  variant = 'cardTitle',
}: TitleRowProps) => (
  <View style={layout.row}>
    {icon}
    <TextBeside right={right}>
      <AppText variant={variant} color={color}>
        {title}
      </AppText>
      {typeof caption === 'string' ? <Caption text={caption} /> : caption}
    </TextBeside>
    {chevron ? (
      <ChevronRight size={16} color={color ?? (variant === 'cardTitle' ? colors.faint : colors.faint2)} />
    ) : null}
  </View>
);

const Caption = ({ text }: { text: string }) => (text ? <AppText variant="caption">{text}</AppText> : null);
