/*
 * Draws one glossary entry with its picture, sound, translation, explanation and answer, leaving
 * out the parts the entry lacks. Texts that would repeat each other are compared first and passed
 * to Line as null or false, which then takes no room. The row can't know its place in the list, so
 * the caller has to say whether it is the first or the last.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, CardSlice, layout, radius, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { academyColors } from '../academyColors';
import { useAcademyLang } from '../data/queries';
import type { GlossaryEntry } from '../data/records';
import { ownTranslation } from '../exercises/exercise';
import { Line } from '../exercises/pieces';
import { SpeakButtons } from '../speech/SpeakButtons';

/**
 * A sole entry has both flags set. `isLast` also drops the rule under the row.
 */
type GlossaryRowProps = { entry: GlossaryEntry; isFirst: boolean; isLast: boolean };

/** A slice of the glossary's one card: the list draws only the slices in view. */
export function GlossaryRow({ entry, isFirst, isLast }: GlossaryRowProps) {
  // Decides whether the translated answer shows under the English one; for 'en' it would say the
  // same thing twice.
  const lang = useAcademyLang();
  // A sign's headword gets no speak button, while its English answer still does.
  const { ulid, headword, image, explain, answer_en } = entry;
  // Null when it matches the headword apart from capitals, and the explanation is then compared
  // with null. So 'Stop', translated and explained as 'STOP', shows 'STOP' once, as the
  // explanation.
  const translation = ownTranslation(entry);
  return (
    <CardSlice isFirst={isFirst} isLast={isLast} testID={`glossary-${ulid}`}>
      <View style={[styles.row, !isLast && layout.ruleBelow]}>
        {image ? <Picture uri={image} fit="contain" recyclingKey={image} style={styles.picture} /> : null}
        <View style={[layout.fill, layout.stackXs]}>
          <View style={layout.row}>
            <View style={layout.fill}>
              <AppText variant="cardTitle">{headword}</AppText>
              <Line>{entry.ipa}</Line>
              <Line variant="label" color={academyColors.deep}>
                {translation}
              </Line>
            </View>
            {headword && entry.kind !== 'sign' ? <SpeakButtons text={headword} slow={false} /> : null}
          </View>
          <Line>{explain !== translation && explain}</Line>
          {answer_en ? (
            <View style={[layout.row, styles.answer]}>
              <View style={layout.fill}>
                <AppText variant="bodyStrong" color={academyColors.deep}>
                  {answer_en}
                </AppText>
                <Line>{lang !== 'en' && entry.answer}</Line>
              </View>
              <SpeakButtons text={answer_en} slow={false} testID={`glossary-say-${ulid}`} />
            </View>
          ) : null}
        </View>
      </View>
    </CardSlice>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.md },
  picture: { width: 48, height: 48 },
  answer: {
    marginTop: spacing.xs,
    padding: spacing.sm,
    borderRadius: radius.button,
    backgroundColor: academyColors.tint,
  },
});
