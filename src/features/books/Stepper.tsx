import { View } from 'react-native';
import { AppText, Card, ChevronLeft, ChevronRight, IconButton, layout } from '@/kit';

type StepperProps = {
  title: string;
  /** What a screen reader says for the two arrows. */
  backLabel: string;
  nextLabel: string;
  isLast?: boolean;
  onStep: (steps: 1 | -1) => void;
};

/** The month or year that is shown, between the ways to its neighbours. */
export const Stepper = ({ title, backLabel, nextLabel, isLast = false, onStep }: StepperProps) => (
  <Card elevation="list" padded={false} style={layout.row}>
    <IconButton icon={ChevronLeft} label={backLabel} onPress={() => onStep(-1)} />
    <View style={layout.fill}>
      <AppText variant="h3" align="center" aria-live="polite">
        {title}
      </AppText>
    </View>
    <IconButton icon={ChevronRight} label={nextLabel} onPress={() => onStep(1)} disabled={isLast} />
  </Card>
);
