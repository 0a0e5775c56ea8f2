/**
 * Gives English headings and sample button labels to a screen that displays interface components.
 */
export const playground = {
  'playground.badges': 'Badges',
  'playground.buttons': 'Buttons',
  'playground.listRows': 'List rows',
  'playground.primary': 'Primary',
  'playground.secondary': 'Secondary',
  'playground.segmented': 'Segmented control',
  'playground.title': 'Component playground',
};
