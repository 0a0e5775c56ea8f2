/*
 * Sets the order of a statement's cards, from net pay down to the actions, and lets them appear in
 * steps. The cards read one shared `statement`, while the actions need only the `ulid`.
 */
import { View } from 'react-native';
import { layout, Stagger } from '@/kit';
import type { Settlement } from '../records';
import { PaymentCard } from './PaymentCard';
import { StatementActions } from './StatementActions';
import { NetPayCard, SummaryCard } from './StatementHead';
import { DeductionsSection, EarningsSection, ExtraSection, FuelSection } from './sections';

/**
 * Fuel and the two extra sections may render nothing. They share a step with the payment card,
 * which is always there, so an absent section leaves no empty step.
 */
export const StatementDetail = ({ ulid, statement }: { ulid: string; statement: Settlement }) => (
  <View style={layout.stack}>
    <Stagger index={0}>
      <NetPayCard statement={statement} />
    </Stagger>
    <Stagger index={1}>
      <SummaryCard statement={statement} />
    </Stagger>
    <Stagger index={2}>
      <EarningsSection statement={statement} />
    </Stagger>
    <Stagger index={3}>
      <DeductionsSection statement={statement} />
    </Stagger>
    <Stagger index={4}>
      <View style={layout.stack}>
        <FuelSection statement={statement} />
        <ExtraSection statement={statement} section="reimbursements" />
        <ExtraSection statement={statement} section="adjustments" />
        <PaymentCard statement={statement} />
      </View>
    </Stagger>
    <Stagger index={5}>
      <StatementActions ulid={ulid} />
    </Stagger>
  </View>
);
