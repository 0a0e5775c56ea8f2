import { Modal, ScrollView, TextInput } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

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

/** What is wrong with a screen on the phone, although it works in a browser. */
export const faultsOf = (root: ReactTestInstance): string[] => [...strayTexts(root), ...swallowedTaps(root)];
