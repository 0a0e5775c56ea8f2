import { expect } from '@playwright/test';
import * as en from '@/i18n/en/catalogue';
import { CONDITIONS } from './support/conditions';
import { screens } from './support/screens';
import { test } from './support/visitor';

/** Texts that only a mistake puts on a screen: a key in place of its text, an unfilled gap, a value that isn't there. */
const sections = new Set(Object.keys(en));
const MISTAKE = new RegExp(`\\b(${[...sections].join('|')})\\.[a-z]\\w*|\\{\\{|\\bundefined\\b|\\bNaN\\b|\\[object `);

/** What a list says when it is empty: under a failed read that isn't so. */
const EMPTY = new Set<string>(
  Object.values(en).flatMap((section) =>
    Object.entries(section).flatMap(([key, text]) => (/\.empty(Hint)?$/.test(key) ? [text] : [])),
  ),
);

test.use({ trace: 'off' });

// One condition after the other, and within it one account after the other: each worker then keeps its page for long.
const byViewer = screens.toSorted((a, b) => JSON.stringify(a.viewer).localeCompare(JSON.stringify(b.viewer)));

const ROUNDS = [
  ...Object.keys(CONDITIONS).map((condition) => ({ name: condition, condition, language: undefined })),
  ...['es', 'ru', 'uk'].map((language) => ({ name: `in ${language}`, condition: 'good answers', language })),
];

for (const { name, condition, language } of ROUNDS) {
  for (const screen of byViewer) {
    test(`${screen.name}, ${name}`, async ({ visitor }) => {
      const viewer = { ...screen.viewer, ...(language && { language }) };
      const { view, errors, signedOut, page } = await visitor.visit({ ...screen, viewer }, condition);
      if (process.env.SCREENS) {
        await page.screenshot({ path: `${process.env.SCREENS}/${name}/${screen.name.replaceAll('/', ' ')}.png` });
      }
      expect(errors, 'errors in the console').toEqual([]);
      expect(view.blank, 'a blank screen').toBe(false);
      // The playground shows what waiting looks like.
      if (screen.route !== '_playground') expect(view.waiting, 'a screen that waits for ever').toBe(false);
      expect(view.texts.filter((text) => MISTAKE.test(text))).toEqual([]);
      if (condition === 'error 500') {
        expect(
          view.texts.filter((text) => EMPTY.has(text)),
          'a failed read that looks like an empty list',
        ).toEqual([]);
      }
      // Somebody who is moved away sees another screen: e2e/support/screens.ts says who may see which.
      // An invite's landing is open to somebody who is signed out.
      expect(view.path).toBe(signedOut && screen.route !== 'i/[code]' ? '/sign-in' : screen.path);
    });
  }
}
