import { type ComponentType, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** Below this size a text is cut off after all. */
const SMALLEST = 8;
const STEP = 0.25;

function shrink(element: HTMLElement, fullSize: number) {
  // `scrollWidth` is rounded, and a fraction of a point too much already brings the ellipsis.
  const letters = document.createRange();
  letters.selectNodeContents(element);
  // Texts inside with a size of their own, such as the cents of an amount, shrink with it.
  for (const inner of element.querySelectorAll<HTMLElement>('[style*="font-size"]')) {
    const { fontSize } = inner.style;
    if (fontSize.endsWith('px')) inner.style.fontSize = `${Number.parseFloat(fontSize) / fullSize}em`;
  }
  for (let size = fullSize; size >= SMALLEST; size -= STEP) {
    element.style.fontSize = `${size}px`;
    const isNarrow = letters.getBoundingClientRect().width <= element.getBoundingClientRect().width + 0.01;
    // Half a line: some letters reach a little below the last one.
    if (isNarrow && element.scrollHeight < element.clientHeight + size / 2) return;
  }
}

/** A browser knows no `adjustsFontSizeToFit`: a text is measured here, and made as small as its lines need it. */
export const ShrinkingText: ComponentType<TextProps> = ({ onLayout, ...text }) => {
  const ref = useRef<Text>(null);
  const measure = () => {
    const fullSize = StyleSheet.flatten(text.style)?.fontSize;
    if (fullSize && ref.current instanceof HTMLElement) shrink(ref.current, fullSize);
  };
  // Just before the frame: measuring at once would lay the page out while it is still being built.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(measure);
    return () => cancelAnimationFrame(frame);
  });
  return (
    <Text
      {...text}
      ref={ref}
      onLayout={(event) => {
        measure();
        onLayout?.(event);
      }}
    />
  );
};
