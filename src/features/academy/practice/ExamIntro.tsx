/*
 * Draws the page before an exam: its two parts with their question counts, the pass mark and the
 * start button. Title and rules are there from the start, while counts and button wait for
 * `isLoading` to end. It keeps no state of its own, and the parent decides what starting and
 * closing do.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  IconTile,
  type LucideIcon,
  layout,
  MessageCircle,
  ShieldCheck,
  Skeleton,
  spacing,
  TrafficCone,
} from '@/kit';
import { academyColors } from '../academyColors';
import type { Exercise } from '../data/records';
import { Body, Emblem, Foot, Stage, TopBar } from '../player/Stage';

type ExamIntroProps = {
  /**
   * Must be an array even while loading, as it is filtered on every drawing before `isLoading` is
   * looked at.
   */
  exercises: Exercise[];
  /**
   * Only put into the rules text; nothing is compared with it here.
   */
  pass: number;
  /**
   * While true, placeholders stand in for the counts, so an empty list isn't announced as zero
   * questions, and a spinner replaces the button.
   */
  isLoading: boolean;
  /**
   * Can't be reached with an empty list, because the button is disabled then.
   */
  onStart: () => void;
  onClose: () => void;
};

export function ExamIntro({ exercises, pass, isLoading, onStart, onClose }: ExamIntroProps) {
  const { t } = useTexts();
  // Whatever isn't a sign question counts towards part one: of 10 exercises with 4 of type
  // `sign_answer`, part one shows 6 and part two shows 4.
  const signs = exercises.filter(({ type }) => type === 'sign_answer').length;
  return (
    <Stage>
      <View style={layout.fill} testID="academy-exam-intro">
        <TopBar onClose={onClose} testID="academy-exam-close" />
        <Body isCentred>
          <Emblem icon={ShieldCheck} />
          <AppText variant="h1" align="center" role="heading">
            {t('academy.exam.title')}
          </AppText>
          <AppText align="center" color={colors.muted}>
            {t('academy.exam.intro')}
          </AppText>
          <Card style={layout.stack}>
            <Section
              icon={MessageCircle}
              title={t('academy.exam.part1')}
              body={isLoading ? null : t('academy.exam.part1Body', { count: exercises.length - signs })}
            />
            <View style={layout.ruleBelow} />
            <Section
              icon={TrafficCone}
              title={t('academy.exam.part2')}
              body={isLoading ? null : t('academy.exam.part2Body', { count: signs })}
            />
          </Card>
          <AppText variant="caption" align="center">
            {t('academy.exam.rules', { pass })}
          </AppText>
        </Body>
        <Foot>
          {isLoading ? (
            <ActivityIndicator color={academyColors.primary} style={styles.spinner} testID="academy-exam-loading" />
          ) : (
            <Button
              label={t('academy.exam.start')}
              disabled={exercises.length === 0}
              onPress={onStart}
              testID="academy-exam-start"
            />
          )}
        </Foot>
      </View>
    </Stage>
  );
}

/**
 * A null body means the text isn't known yet and draws a placeholder; any string, even an empty
 * one, is drawn as text.
 */
const Section = ({ icon: Icon, title, body }: { icon: LucideIcon; title: string; body: string | null }) => (
  <View style={layout.row}>
    <IconTile icon={Icon} color={academyColors.primary} background={academyColors.tint} />
    <View style={[layout.fill, layout.stackXs]}>
      <AppText variant="bodyStrong">{title}</AppText>
      {body === null ? <Skeleton height={32} /> : <AppText variant="caption">{body}</AppText>}
    </View>
  </View>
);

/** As tall as the button that takes its place. */
const styles = StyleSheet.create({ spinner: { paddingVertical: spacing.screen } });
