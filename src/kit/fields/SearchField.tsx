import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { IconButton } from '../buttons/IconButton';
import { font } from '../theme/fonts';
import { Search, X } from '../theme/icons';
import { colors, radius, spacing } from '../theme/tokens';
import { noRing } from './FieldFrame';

const LOOKS = {
  light: { ground: colors.surface, text: colors.ink, faint: colors.faint },
  /** For a `NavyCard`. */
  navy: { ground: 'rgba(255,255,255,0.12)', text: colors.onDark, faint: colors.onDarkMuted },
};

type SearchFieldProps = Omit<TextInputProps, 'style'> & {
  value: string;
  onChangeText: (text: string) => void;
  /** Also says what the field is for. */
  placeholder: string;
  /** After the cross has emptied the field. */
  onClear?: () => void;
  look?: keyof typeof LOOKS;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** What to look for, with a cross that empties it. Everything that a text input takes goes through to it. */
export function SearchField({ onClear, look = 'light', containerStyle, inputStyle, ...input }: SearchFieldProps) {
  const { t } = useTexts();
  const { ground, text, faint } = LOOKS[look];
  const clear = () => {
    input.onChangeText('');
    onClear?.();
  };
  return (
    <View style={[styles.field, { backgroundColor: ground }, containerStyle]}>
      <Search size={18} color={faint} />
      <TextInput
        aria-label={input.placeholder}
        placeholderTextColor={faint}
        autoCorrect={false}
        returnKeyType="search"
        numberOfLines={1}
        {...input}
        style={[styles.input, { color: text }, inputStyle]}
      />
      {input.value ? (
        <IconButton icon={X} size={18} color={faint} label={t('common.cancel')} onPress={clear} style={styles.clear} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.md,
    borderRadius: radius.button,
  },
  input: {
    ...font.regular,
    alignSelf: 'stretch',
    flex: 1,
    minWidth: 0,
    paddingHorizontal: spacing.sm,
    fontSize: 14,
    ...noRing,
  },
  // As high as the field, which may be lower than the button would be.
  clear: { alignSelf: 'stretch', height: 'auto' },
});
