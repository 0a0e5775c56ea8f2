import type { TextInputProps, TextStyle } from 'react-native';

const style = { fieldSizing: 'content', outlineStyle: 'solid', outlineWidth: 0 } as const;

/** A browser's would have two lines, whatever it holds. */
export const growingField: { props: TextInputProps; style: TextStyle } = { props: { numberOfLines: 1 }, style };
