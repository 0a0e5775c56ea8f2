/*
 * Lets the user choose where to search: near the current position, in one state, or nationwide.
 * The chosen place lives with the parent, which gets it through onChange and hands it back as
 * value; this sheet keeps just refs for the timer, the number of choices and the newest radius.
 * Reading the position takes time, and the other choices stay open meanwhile, so findUser checks
 * after the wait whether its answer is still wanted.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BottomSheet,
  Check,
  ChoiceChips,
  colors,
  Globe,
  IconTile,
  ListRow,
  LocateFixed,
  layout,
  Select,
  useBusy,
} from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { subdivisionsFromRegions } from '../taxonomy/lookups';
import { useRegions } from '../taxonomy/queries';
import { locate } from './locate';
import { MARKET_RADII, type MarketLocation, NATIONWIDE, radiusOf } from './location';

/** Lets the list of states close before the sheet under it. */
const CLOSE_AFTER_MS = 400;

/**
 * The chips work with text, so each number of miles becomes a string here and is turned back with
 * Number when chosen.
 */
const RADII = MARKET_RADII.map((miles) => ({ value: String(miles), label: `${miles} mi` }));

type LocationSheetProps = {
  visible: boolean;
  value: MarketLocation;
  onChange: (location: MarketLocation) => void;
  onClose: () => void;
};

export function LocationSheet({ visible, value, onChange, onClose }: LocationSheetProps) {
  const { t } = useTexts();
  const states = subdivisionsFromRegions(useRegions(), 'US');
  // Holds the delayed close after a state was chosen, so that it can be cancelled.
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Counts choices and is compared across the wait in findUser. A ref, because a change needs no
  // new drawing and must be seen by a function that is already running.
  const choices = useRef(0);
  // A radius may be chosen while the position is being read.
  const radius = useRef(radiusOf(value));
  // Keeps the ref in step with the parent's value, so a running findUser reads the radius of now
  // and not that of the press.
  useEffect(() => {
    radius.current = radiusOf(value);
  }, [value]);
  // Without this, onClose could still be called after the sheet was taken off the screen.
  useEffect(() => () => clearTimeout(closing.current), []);

  // A pending delayed close is cancelled first; otherwise onClose would come a second time, and
  // could shut a sheet reopened in between.
  const close = () => {
    clearTimeout(closing.current);
    onClose();
  };
  // Places must be chosen through here and not by onChange alone, or a position that arrives later
  // would replace them.
  const choose = (location: MarketLocation) => {
    choices.current += 1;
    onChange(location);
  };

  const [isLocating, findUser] = useBusy(async () => {
    // Say the count is 0 at the press. If a state is chosen during the wait it becomes 1, the two
    // differ, and the position is dropped without a word.
    const choicesBefore = choices.current;
    const spot = await locate(t);
    // Whoever got tired of waiting and chose another place keeps that.
    if (choices.current !== choicesBefore) return;
    // A string is the reason why there is no position and picks the text of the dialog. The sheet
    // stays open for another choice.
    if (typeof spot === 'string') return showDialog({ title: t(`market.location.${spot}`) });
    choose({ mode: 'near', ...spot, radius: radius.current });
    close();
  });

  const chooseState = (state: string) => {
    // A state without a name, or not in the list, is labelled by its code.
    choose({ mode: 'state', state, label: states.find(({ code }) => code === state)?.name || state });
    // A second choice within the delay starts it afresh, so one close follows and not two.
    clearTimeout(closing.current);
    closing.current = setTimeout(onClose, CLOSE_AFTER_MS);
  };

  // Gives false for the modes not chosen, which draws nothing at the row's right.
  const mark = (mode: MarketLocation['mode']) =>
    value.mode === mode && (
      <View testID={`location-is-${mode}`}>
        <Check size={18} color={colors.accentPurple} strokeWidth={2.4} />
      </View>
    );

  // A new radius goes straight to onChange and is not counted as a choice, so it does not discard
  // a position being read. Unless the mode is near, a tap on a radius changes nothing, and the
  // hint is shown below.
  return (
    <BottomSheet visible={visible} onClose={close} closeLabel={t('common.cancel')} testID="location-sheet">
      <ScrollView keyboardShouldPersistTaps="handled">
        <AppText variant="h2" role="heading">
          {t('market.location.title')}
        </AppText>
        <ListRow
          label={t('market.location.current')}
          left={
            <IconTile>
              {isLocating ? <ActivityIndicator color={colors.ink} /> : <LocateFixed size={18} color={colors.ink} />}
            </IconTile>
          }
          right={mark('near')}
          chevron={false}
          onPress={findUser}
        />
        <View style={layout.stackSm}>
          <AppText variant="label">{t('market.location.radius')}</AppText>
          <ChoiceChips
            label={t('market.location.radius')}
            options={RADII}
            value={String(radiusOf(value))}
            onChange={(miles) => value.mode === 'near' && onChange({ ...value, radius: Number(miles) })}
          />
          {value.mode === 'near' ? null : <AppText variant="caption">{t('market.location.radiusHint')}</AppText>}
        </View>
        <ListRow
          label={t('market.location.nationwide')}
          icon={Globe}
          right={mark('nationwide')}
          chevron={false}
          onPress={() => {
            // Counts as a choice, so a position still being read cannot undo it.
            choose(NATIONWIDE);
            close();
          }}
        />
        <Select
          label={t('market.location.state')}
          placeholder={t('market.location.searchState')}
          searchable
          options={states.map(({ code, name }) => ({ value: code, label: name }))}
          value={value.mode === 'state' ? value.state : null}
          onChange={chooseState}
          testID="location-state"
        />
      </ScrollView>
    </BottomSheet>
  );
}
