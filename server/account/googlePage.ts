import type { Person } from './people';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
export const escaped = (text: string) => text.replace(/[&<>"']/g, (character) => escapes[character] ?? character);

/** A value as it may stand in a page's script. */
const literal = (value: string) => JSON.stringify(value).replaceAll('<', '\\u003c');

const STYLE = `
  body { font: 16px system-ui, sans-serif; max-width: 24rem; margin: 3rem auto; padding: 0 1rem; color: #1f1f1f }
  button { display: block; width: 100%; margin: .5rem 0; padding: .75rem 1rem; font: inherit; text-align: left;
    background: #fff; border: 1px solid #747775; border-radius: .75rem; cursor: pointer }
  small { display: block; color: #5f6368 }`;

const page = (content: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Sample Google sign-in</title>
<style>${STYLE}</style>
${content}
</html>`;

/** The page that stands where Google would ask which account to use. */
export function chooserPage(start: Record<string, string>, people: Person[]): string {
  const passedOn = Object.entries(start).map(
    ([name, value]) => `<input type="hidden" name="${escaped(name)}" value="${escaped(value)}">`,
  );
  const choices = [...people, { name: 'someone new', email: 'newcomer@tarvelo.example' }].map(
    ({ name, email }) =>
      `<button name="email" value="${escaped(email)}">Continue as ${escaped(name)}<small>${escaped(email)}</small></button>`,
  );
  return page(`<h1>Choose an account</h1>
<p>This sample page stands in for Google.</p>
<form action="/auth/google/choose">${passedOn.join('')}${choices.join('')}</form>`);
}

/** Hands the app's return link to the page that opened this one, which a browser can't reach by the link itself. */
export const returnPage = (link: string, opener: string) =>
  page(`<p>You can close this window.</p>
<script>window.opener?.postMessage(${literal(link)}, ${literal(opener)})</script>`);
