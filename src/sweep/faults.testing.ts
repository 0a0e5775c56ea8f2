import { Modal, ScrollView, TextInput } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { Avatar } from '@/kit';

/** The nearest components around an element, to find it by: "SheetScroll in ContentSheet in LoadScreen". */
function placeOf(element: ReactTestInstance): string {
  const names = new Set<string>();
  for (let around = element.parent; around && names.size < 8; around = around.parent) {
    if (typeof around.type === 'function' && around.type.name) names.add(around.type.name);
  }
  return [...names].join(' in ');
}

function isInText(element: ReactTestInstance | null): boolean {
  if (!element) return false;
  return typeof element.type === 'string' ? ['Text', 'TextInput'].includes(element.type) : isInText(element.parent);
}

const textsOf = (element: ReactTestInstance) => element.children.filter((child) => typeof child === 'string');

/** A browser draws such a text; the phone does not. */
const strayTexts = (root: ReactTestInstance) =>
  root
    .findAll((element) => textsOf(element).length > 0 && !isInText(element))
    .map((element) => `"${textsOf(element).join('')}" stands outside a text element: ${placeOf(element)}`);

/**
 * With the keyboard up, such a scroll view takes the first tap to close it, even from a sheet that opens out of it.
 * Many sheets are not there until they open, so every page that scrolls counts; a strip only with a field or a sheet.
 */
const swallowedTaps = (root: ReactTestInstance) =>
  root
    .findAllByType(ScrollView)
    .filter(({ props }) => !props.keyboardShouldPersistTaps || props.keyboardShouldPersistTaps === 'never')
    .filter(
      (scroll) => !scroll.props.horizontal || [TextInput, Modal].some((type) => scroll.findAllByType(type).length > 0),
    )
    .map((scroll) => `A scroll view lacks keyboardShouldPersistTaps="handled": ${placeOf(scroll)}`);

const isHost = ({ type }: ReactTestInstance) => typeof type === 'string';

/** What a screen reader would read out of an element that had no label. Initials only stand in for a picture. */
const shownIn = (element: ReactTestInstance): string[] =>
  element.children.flatMap((child) => {
    if (typeof child === 'string') return child;
    return child.type === Avatar || (isHost(child) && child.props.accessible) ? [] : shownIn(child);
  });

const letters = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');

/** Also in short, as "W9" for "Week 9". */
function isSaid(text: string, said: string): boolean {
  const [shown, heard] = [letters(text), letters(said)];
  const isShort = shown.length <= 3 && /^\p{L}/u.test(shown);
  return heard.includes(shown) || (isShort && new RegExp([...shown].join('.*'), 'u').test(heard));
}

/** Says the same as its label. */
const IN_OTHER_WORDS = ['Post ad'];

/** On the phone a label is said in place of what the element shows, so that the rest has to be its value. */
const unsaidTexts = (root: ReactTestInstance) =>
  root
    .findAll((element) => isHost(element) && element.props.accessible && element.props.accessibilityLabel)
    .flatMap((element) => {
      const { accessibilityLabel: label, accessibilityValue } = element.props;
      const value = accessibilityValue?.text;
      const unsaid = shownIn(element).filter(
        (text) => !isSaid(text, `${label} ${value}`) && !IN_OTHER_WORDS.includes(text),
      );
      // An empty field shows a placeholder.
      if (unsaid.length === 0 || value === '') return [];
      return `"${label}" is said, and "${unsaid.join(', ')}" is not: ${placeOf(element)}`;
    });

/** What is wrong with a screen on the phone, although it works in a browser. */
export const faultsOf = (root: ReactTestInstance): string[] => [
  ...strayTexts(root),
  ...swallowedTaps(root),
  ...unsaidTexts(root),
];
