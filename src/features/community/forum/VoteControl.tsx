/*
 * Draws an arrow and a score as one toggle. It neither knows what is voted on nor changes the
 * score: the caller owns `score` and `active` and must pass new ones for a press to show.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ArrowBigUp, colors, layout, Touchable, TouchMargin } from '@/kit';

type VoteControlProps = {
  score: number;
  active: boolean;
  onToggle: () => void;
  size?: 'regular' | 'small';
  testID?: string;
};

export function VoteControl({ score, active, onToggle, size = 'regular', testID }: VoteControlProps) {
  const { t } = useTexts();
  const isSmall = size === 'small';
  // The label names the action and the value text gives the score, so a screen reader gets both.
  // `onToggle` is wrapped so that the press event isn't passed to it.
  return (
    <Touchable
      aria-label={t('forum.upvote')}
      aria-valuetext={String(score)}
      aria-pressed={active}
      aria-selected={active}
      onPress={() => onToggle()}
      testID={testID}
      pressedOpacity={0.7}
      style={[layout.rowXs, styles.control]}
    >
      <ArrowBigUp
        size={isSmall ? 16 : 19}
        color={active ? colors.accentPurple : colors.muted3}
        fill={active ? colors.accentPurple : 'none'}
      />
      <AppText variant={isSmall ? 'caption' : 'bodyStrong'} color={active ? colors.accentPurple : colors.muted}>
        {score}
      </AppText>
      <TouchMargin x={8} y={8} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ control: { minWidth: 28, minHeight: 28 } });
