import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, FileText } from '@/kit';
import { Picture } from '@/platform/ui/Picture';

type PhotoImageProps = {
  uri: string;
  fit?: 'cover' | 'contain';
  /** It can't be shown: a proof of delivery is mostly a PDF, and an address may be out of reach. */
  onError?: () => void;
  /** Of the sign that stands in for it. */
  signSize?: number;
  style?: StyleProp<ViewStyle>;
};

/** A photo, or the sign of a file in its place where there is no picture to show. */
export function PhotoImage({ uri, fit = 'cover', onError, signSize = 32, style }: PhotoImageProps) {
  const [isShown, setIsShown] = useState(true);
  const fail = () => {
    setIsShown(false);
    onError?.();
  };
  return (
    <View style={[styles.frame, style]}>
      {isShown ? (
        <Picture uri={uri} fit={fit} onError={fail} style={styles.picture} />
      ) : (
        <FileText size={signSize} color={colors.muted3} strokeWidth={1.6} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
