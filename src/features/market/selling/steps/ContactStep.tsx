/*
 * Lets the seller choose how buyers may reach them: messages appear as a fixed, ticked row, while
 * calls have a switch and a phone number. The outer component gathers values from the wizard's
 * form and the session, and the inner one draws them and sends changes back through the form's
 * patch.
 */
import { useOptionalSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Card, Check, colors, MessageCircle, Phone, Switch, TextField } from '@/kit';
import type { ListingDraft } from '../draft/listingDraft';
import { OptionRow } from '../OptionRow';
import type { StepProps } from '../wizard/useWizardForm';
import { FormCard } from './fields';

/**
 * Limits what this step can change to these two fields of the draft.
 */
type Contact = Pick<ListingDraft, 'contactPhone' | 'allowCalls'>;

type WizardContactStepProps = Contact & {
  accountPhone: string | null;
  phoneError?: string | undefined;
  onChange: (changes: Partial<Contact>) => void;
};

/**
 * A missing session, user or phone and a blank phone all become null, so the inner component has
 * one case to check.
 */
export function ContactStep({ form: { draft, patch, errorOf } }: StepProps) {
  return (
    <WizardContactStep
      contactPhone={draft.contactPhone}
      allowCalls={draft.allowCalls}
      accountPhone={useOptionalSession()?.user?.phone || null}
      phoneError={errorOf('contactPhone')}
      onChange={patch}
    />
  );
}

/**
 * Switching calls off hides the phone field but sends only allowCalls, so this step doesn't clear
 * a number typed before.
 */
function WizardContactStep({ contactPhone, allowCalls, accountPhone, phoneError, onChange }: WizardContactStepProps) {
  const { t } = useTexts();
  // Shown only while the typed number is blank, and spaces alone count as blank.
  const whenBlank = accountPhone
    ? t('market.my.contact.accountPhone', { phone: accountPhone })
    : t('market.my.contact.noPhone');
  return (
    <>
      <Card>
        <OptionRow
          icon={MessageCircle}
          title={t('market.my.contact.messages')}
          hint={t('market.my.contact.messagesHint')}
        >
          <Check size={20} color={colors.success} strokeWidth={2.5} />
        </OptionRow>
      </Card>
      <FormCard>
        <OptionRow icon={Phone} title={t('market.my.contact.calls')} hint={t('market.my.contact.callsHint')}>
          <Switch
            aria-label={t('market.my.contact.calls')}
            value={allowCalls}
            onValueChange={(isOn) => onChange({ allowCalls: isOn })}
            testID="wizard-calls"
          />
        </OptionRow>
        {allowCalls ? (
          <TextField
            label={t('market.my.contact.phone')}
            placeholder={accountPhone ?? t('market.my.contact.phonePlaceholder')}
            hint={contactPhone.trim() ? undefined : whenBlank}
            error={phoneError}
            keyboardType="phone-pad"
            value={contactPhone}
            onChangeText={(text) => onChange({ contactPhone: text })}
            testID="wizard-phone"
          />
        ) : null}
      </FormCard>
    </>
  );
}
