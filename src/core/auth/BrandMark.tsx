/*
 * Shows the logo at a given width, with the app's translated name as its label.
 */
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { logoOnDark } from './pictures';

/**
 * The height is 13/80 of the width, so 288 gives 46.8; `style` comes last and can override both.
 */
type BrandMarkProps = { width?: number; style?: StyleProp<ImageStyle> };

/** The logo for dark backgrounds. */
export function BrandMark({ width = 288, style }: BrandMarkProps) {
  const { t } = useTexts();
  return (
    <Image
      source={logoOnDark}
      role="img"
      aria-label={t('common.appName')}
      resizeMode="contain"
      fadeDuration={0}
      style={[{ width, height: (width * 13) / 80 }, style]}
    />
  );
}
