import { type ComponentType, createContext, use } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

const Sending = createContext(false);

/** Whether the form around a field is being sent. */
export const useIsSending = (): boolean => use(Sending);

type FormFieldsProps = ViewProps & {
  isSending: boolean;
  /** What they stand in, such as a `Card`. */
  frame?: ComponentType<ViewProps>;
};

/** The fields of a form. They stay as they are while it is sent: what is entered then would be lost. */
export const FormFields = ({ isSending, frame: Frame = View, style, ...view }: FormFieldsProps) => (
  <Sending value={isSending}>
    <Frame {...view} style={[style, isSending && styles.still]} />
  </Sending>
);

const styles = StyleSheet.create({ still: { pointerEvents: 'none' } });
