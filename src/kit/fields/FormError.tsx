import type { StyleProp, TextStyle } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors } from '../theme/tokens';

type FormErrorProps = {
  text: string | null | undefined;
  'aria-live'?: 'off';
  style?: StyleProp<TextStyle>;
  testID?: string;
};

/** What went wrong with a form as a whole, near its button. Draws nothing without a text. */
export const FormError = ({ text, ...rest }: FormErrorProps) =>
  text ? (
    <AppText role="alert" aria-live="polite" variant="label" color={colors.danger} {...rest}>
      {text}
    </AppText>
  ) : null;
