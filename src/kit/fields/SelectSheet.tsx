/*
 * Draws the list behind a select: a window from which one option is chosen, with a search box if
 * asked for. The window's own props stay in the outer component and the rest go on to the list,
 * which filters the options by what is typed and reports a press through onChoose. Nothing here
 * closes the sheet after a choice; the owner does that by changing visible.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Touchable } from '../buttons/Touchable';
import type { ChoiceOption } from '../choices/choices';
import { Grabber } from '../sheets/Grabber';
import { SheetWindow } from '../sheets/SheetWindow';
import { useBottomInset } from '../sheets/useBottomInset';
import { AppText } from '../theme/AppText';
import { font } from '../theme/fonts';
import { Check, Search } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, radius, spacing } from '../theme/tokens';
import { noRing } from './FieldFrame';

type ListProps<Value extends string> = {
  title: string | undefined;
  value: Value | null | undefined;
  /**
   * Each value doubles as the React key of its row and as the end of its testID, so no two options
   * may share one.
   */
  options: readonly ChoiceOption<Value>[];
  onChoose: (value: Value) => void;
  /** Null for a list without a search box. */
  searchPlaceholder: string | null;
  emptyText: string | undefined;
  testID: string | undefined;
};

type SelectSheetProps<Value extends string> = ListProps<Value> & {
  visible: boolean;
  onClose: () => void;
  closeLabel: string;
};

export function SelectSheet<Value extends string>({ visible, onClose, closeLabel, ...list }: SelectSheetProps<Value>) {
  const bottom = useBottomInset();
  return (
    <SheetWindow
      visible={visible}
      onClose={onClose}
      closeLabel={closeLabel}
      title={list.title}
      style={[styles.sheet, { paddingBottom: bottom + spacing.md }]}
    >
      <OptionList {...list} />
    </SheetWindow>
  );
}

/** Lives as long as the sheet is open, and the search text with it. */
function OptionList<Value extends string>({
  title,
  value,
  options,
  onChoose,
  searchPlaceholder,
  emptyText,
  testID,
}: ListProps<Value>) {
  const { t } = useTexts();
  const [query, setQuery] = useState('');
  // Outer spaces and case do not count: "  aR " becomes "ar", which is in "Arkansas" but not in
  // "Alabama". Spaces inside the text stay and must match.
  const wanted = query.trim().toLowerCase();
  // Labels are searched, not values, and the order of the options is kept. An empty search is part
  // of every label, so the whole list shows before anything is typed.
  const found = options.filter(({ label }) => label.toLowerCase().includes(wanted));
  // With no row left, emptyText shows only if there were no options to begin with; a search
  // without a match gets the general text, as does an empty list without an emptyText. Rows take
  // presses while the keyboard is up, so an option found by typing needs one press and not two.
  return (
    <>
      <Grabber space={spacing.md} />
      {title ? (
        <AppText variant="h3" align="center" style={styles.title} role="heading">
          {title}
        </AppText>
      ) : null}
      {searchPlaceholder === null ? null : (
        <View style={styles.search}>
          <Search size={17} color={colors.muted3} strokeWidth={2} />
          <TextInput
            value={query}
            onChangeText={setQuery}
            placeholder={searchPlaceholder}
            placeholderTextColor={colors.faint}
            aria-label={searchPlaceholder || title}
            autoCorrect={false}
            style={styles.query}
            testID={testID && `${testID}-search`}
          />
        </View>
      )}
      <ScrollView style={styles.list} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
        {found.map((option) => (
          <Option
            key={option.value}
            label={option.label}
            isChosen={option.value === value}
            onPress={() => onChoose(option.value)}
            testID={testID && `${testID}-opt-${option.value}`}
          />
        ))}
        {found.length === 0 ? (
          <AppText align="center" color={colors.muted} style={styles.none}>
            {(options.length === 0 && emptyText) || t('common.noChoices')}
          </AppText>
        ) : null}
      </ScrollView>
    </>
  );
}

type OptionProps = { label: string; isChosen: boolean; onPress: () => void; testID: string | undefined };

/**
 * The chosen row is marked as selected for a screen reader and has a tick besides its colour, so
 * the choice does not rest on colour alone.
 */
function Option({ label, isChosen, onPress, testID }: OptionProps) {
  return (
    <Touchable aria-selected={isChosen} onPress={onPress} testID={testID} pressedOpacity={0.7} style={styles.option}>
      <AppText color={isChosen ? colors.accentPurple : colors.ink} style={layout.fill}>
        {label}
      </AppText>
      {isChosen ? <Check size={18} color={colors.accentPurple} strokeWidth={2.4} /> : null}
    </Touchable>
  );
}

/**
 * A scroll view grows by default. With that turned off, the list is as high as its rows up to 360,
 * and scrolls beyond that.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: spacing.xl, paddingTop: spacing.md },
  title: { marginBottom: 8 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 8,
    paddingHorizontal: 12,
    borderRadius: radius.button,
    backgroundColor: colors.bg,
  },
  query: {
    ...font.regular,
    ...noRing,
    flex: 1,
    minHeight: 44,
    minWidth: 0,
    paddingVertical: 12,
    fontSize: 16,
    color: colors.ink,
  },
  none: { paddingVertical: spacing.xl },
  list: { flexGrow: 0, maxHeight: 360 },
  option: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
});
