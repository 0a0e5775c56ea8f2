import { ArrowRight, Button, colors } from '@/kit';

type SubmitButtonProps = {
  form: { submit: () => void; canSend: boolean; isBusy: boolean };
  label: string;
  testID: string;
};

/** Sends the form of a screen on which one signs in or up. */
export function SubmitButton({ form, label, testID }: SubmitButtonProps) {
  return (
    <Button
      variant="accent"
      label={label}
      onPress={form.submit}
      disabled={!form.canSend}
      loading={form.isBusy}
      trailingIcon={<ArrowRight size={18} color={colors.onDark} strokeWidth={2.2} />}
      testID={testID}
    />
  );
}
