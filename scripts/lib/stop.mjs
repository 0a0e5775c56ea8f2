/** Something is wrong that the person at the keyboard can mend: one line, no stack. */
export function stop(text) {
  console.error(text);
  process.exit(1);
}
