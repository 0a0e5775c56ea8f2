/*
 * Draws a month as rows of eight equal cells: a button for the week, then its seven days. It keeps
 * no state: looks come from the `marked` map, and each tap hands its dates to `onToggle`. The rows
 * come from `weeksOf`, which gives full weeks, while `grid.cells` decides which of their days are
 * visible.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, formatDate, layout, radius, Touchable } from '@/kit';
import { allMarked, type MonthGrid, weeksOf } from './monthGrid';

/**
 * The empty name heads the column of week buttons and keeps the day names above their days. The
 * names double as React keys, so they must differ.
 */
const WEEKDAYS = ['', 'Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];

export const WeekdayRow = () => (
  <View style={styles.week}>
    {WEEKDAYS.map((name) => (
      <AppText key={name} variant="caption" align="center" style={layout.fill}>
        {name}
      </AppText>
    ))}
  </View>
);

type MonthCalendarProps = {
  grid: MonthGrid;
  /** By date: whether it is a whole day. */
  marked: Map<string, boolean>;
  /**
   * Gets one date from a day and all seven from a week button, including days of a neighbouring
   * month that the row leaves blank.
   */
  onToggle: (dates: string[]) => void;
};

/** The rows of a month, each with the button for its whole week. */
export function MonthCalendar({ grid, marked, onToggle }: MonthCalendarProps) {
  const { t, language } = useTexts();
  // The day number is cut from the date: 2026-02-04 gives "04", which `Number` turns into 4.
  return weeksOf(grid).map((week) => (
    <View key={week[0]} style={styles.week}>
      <Cell
        text={t('perDiem.wk')}
        label={t('perDiem.wholeWeek')}
        about={week[0] && formatDate(week[0], language)}
        look={allMarked(week, marked) ? 'full' : 'button'}
        onPress={() => onToggle(week)}
        testID={`week-${week[0]}`}
      />
      {week.map((date) =>
        grid.cells.includes(date) ? (
          <Cell
            key={date}
            text={String(Number(date.slice(8)))}
            label={formatDate(date, language)}
            look={lookOf(marked.get(date))}
            onPress={() => onToggle([date])}
            testID={`day-${date}`}
          />
        ) : (
          <View key={date} style={layout.fill} />
        ),
      )}
    </View>
  ));
}

type Look = 'full' | 'partial' | 'plain' | 'button';

function lookOf(isFullDay: boolean | undefined): Look {
  // Undefined has to be told from false, or a partial day would look unmarked.
  if (isFullDay === undefined) return 'plain';
  return isFullDay ? 'full' : 'partial';
}

type CellProps = {
  text: string;
  label: string;
  /**
   * Tells the week buttons apart for a screen reader, since they all have the same label.
   */
  about?: string | undefined;
  look: Look;
  onPress: () => void;
  testID: string;
};

/**
 * A partial day is announced as mixed. The looks "plain" and "button" both count as unchecked and
 * differ only in their background.
 */
const Cell = ({ text, label, about, look, onPress, testID }: CellProps) => (
  <Touchable
    role="checkbox"
    aria-label={label}
    aria-valuetext={about}
    aria-checked={look === 'partial' ? 'mixed' : look === 'full'}
    onPress={onPress}
    style={layout.fill}
    testID={testID}
  >
    <View style={[styles.plain, styles[look]]}>
      <AppText variant="label" color={look === 'full' ? colors.onDark : colors.ink}>
        {text}
      </AppText>
    </View>
  </Touchable>
);

/**
 * Apart from `week`, the names are those of `Look`, because a cell picks its style by its look.
 * `plain` is the base that the other looks are laid over.
 */
const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  plain: { alignItems: 'center', justifyContent: 'center', minHeight: 44, margin: 1.5, borderRadius: radius.iconTile },
  button: { backgroundColor: colors.chipBg },
  full: { backgroundColor: colors.accentPurple },
  partial: { backgroundColor: colors.indigoTint, borderWidth: 1.5, borderColor: colors.accentPurple },
});
