/*
 * Imitates the turning, resizing and saving of pictures by working on their sizes alone. A
 * manipulation remembers a change of size, applies it when it is rendered, and the resulting
 * picture can be saved or used as the next source.
 */
import { File, Paths } from 'expo-file-system';

/**
 * Works on files that hold nothing but a picture's size, as in "4000x3000", and writes such files, for every test. Any
 * other file counts as a damaged picture.
 */
export const SaveFormat = { JPEG: 'jpeg', PNG: 'png' };

type Size = { width: number; height: number };
type Picture = Size & { saveAsync(): Promise<Size & { uri: string }>; release(): void };

let saved = 0;

const pictureOf = ({ width, height }: Size): Picture => ({
  width,
  height,
  release: () => {},
  async saveAsync() {
    saved += 1;
    const file = new File(Paths.cache, 'ImageManipulator', `picture-${saved}.jpg`);
    file.create({ intermediates: true, overwrite: true });
    file.write(`${width}x${height}`);
    return { uri: file.uri, width, height };
  },
});

/**
 * A rendered picture already knows its size. A file is read for it: "4000x3000" gives 4000 and
 * 3000.
 */
async function open(source: string | Picture): Promise<Size> {
  if (typeof source !== 'string') return source;
  const [, width, height] = /^(\d+)x(\d+)$/.exec(await new File(source).text()) ?? [];
  if (!width || !height) throw new Error('The picture is damaged.');
  return { width: Number(width), height: Number(height) };
}

export const ImageManipulator = {
  manipulate(source: string | Picture) {
    // Holds a single change, so a resize replaces a turn made before it.
    let change = (size: Size) => size;
    return {
      rotate: (degrees: number) => {
        // A quarter turn makes 3000x4000 out of 4000x3000; a half turn keeps the size.
        if (degrees % 180 !== 0) change = ({ width, height }) => ({ width: height, height: width });
      },
      resize(size: Size) {
        change = () => size;
        return this;
      },
      // The source is opened only now, so a damaged picture rejects here and not in manipulate.
      renderAsync: async () => pictureOf(change(await open(source))),
    };
  },
};
