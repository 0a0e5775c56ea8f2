/*
 * Helpers for the money tests that press an element by its text and read the color from its
 * flattened style.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

/**
 * `getByText` throws unless exactly one element matches, so an ambiguous text fails the test here.
 */
export const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text));

export const colorOf = (element: { props: { style?: object } }) =>
  StyleSheet.flatten<{ color?: string }>(element.props.style)?.color;
