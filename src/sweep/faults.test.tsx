/*
 * Tries faultsOf on small trees, each with at most one fault, so that the sweep neither misses
 * these faults nor reports sound screens. A case names a frame, its props and its content, and the
 * faults expected from the drawn tree.
 */
import { render } from '@testing-library/react-native';
import type { ElementType } from 'react';
import { Modal, Pressable, ScrollView, Text, TextInput, View } from 'react-native';
import { faultsOf } from './faults.testing';

/**
 * React draws the number 0 as text, unlike null or false.
 */
const Count = () => 0;
const STRAY = [expect.stringContaining('"0" stands outside a text element')];
const LABELLED = { 'aria-label': 'Messages' };
const UNSAID = [expect.stringContaining('"2" is not')];
/**
 * By default a scroll view takes the first tap to close the keyboard, and the button under it
 * hears nothing.
 */
const SWALLOWS = [expect.stringContaining('keyboardShouldPersistTaps')];

// A strip counts once it holds a field or a modal, even a closed one.
test.each([
  ['bare text', View, {}, 0, STRAY],
  ['a component that gives bare text', View, {}, <Count key="count" />, STRAY],
  ['the same within a text', Text, {}, <Count key="count" />, []],
  ['a page that scrolls', ScrollView, {}, null, SWALLOWS],
  ['one that lets taps through', ScrollView, { keyboardShouldPersistTaps: 'handled' }, <TextInput key="field" />, []],
  ['a strip', ScrollView, { horizontal: true }, null, []],
  ['a strip with a field', ScrollView, { horizontal: true }, <TextInput key="field" />, SWALLOWS],
  ['a strip with a closed sheet', ScrollView, { horizontal: true }, <Modal key="sheet" visible={false} />, SWALLOWS],
  ['a label in place of a count', Pressable, LABELLED, <Text key="count">2</Text>, UNSAID],
  ['a count that is the value', Pressable, { ...LABELLED, 'aria-valuetext': '2' }, <Text key="count">2</Text>, []],
  [
    'a button of its own within',
    Pressable,
    LABELLED,
    <Pressable key="count">
      <Text>2</Text>
    </Pressable>,
    [],
  ],
])('%s', (_, Frame: ElementType, props, content, faults) => {
  // The lists must match in length too, so an extra fault fails a case.
  expect(faultsOf(render(<Frame {...props}>{content}</Frame>).UNSAFE_root)).toEqual(faults);
});
