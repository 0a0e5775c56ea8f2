import type { Href } from 'expo-router';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { layout } from './layout';

type OpenerProps = Omit<PressableProps, 'onPress' | 'style'> & { opens: Href; style?: StyleProp<ViewStyle> };

/** A button that leads from Home to another screen. */
export function Opener({ opens, style, ...button }: OpenerProps) {
  const router = useRouter();
  return (
    <Pressable
      role="button"
      {...button}
      onPress={() => router.push(opens)}
      style={({ pressed }) => [style, pressed && layout.pressed]}
    />
  );
}
