import type { TextInputProps, TextStyle } from 'react-native';

/** For a field of several lines that is as high as its text. The phone's is by itself. */
export const growingField: { props: TextInputProps; style: TextStyle } = { props: {}, style: {} };
