import { File, Paths } from 'expo-file-system';

let printed = 0;

/** Writes the page itself in place of a PDF, for every test. */
export async function printToFileAsync({ html }: { html: string }) {
  printed += 1;
  const file = new File(Paths.cache, `print-${printed}.pdf`);
  file.write(html);
  return { uri: file.uri, numberOfPages: 1 };
}
