type PdfPicture = { jpeg: Blob; width: number; height: number };

/**
 * Writes a PDF with one picture on each page, centred and scaled down to fit. The pictures are colour JPEGs, which a
 * PDF takes as they are.
 */
export function picturePdf(pictures: PdfPicture[], page: { width: number; height: number }): Blob {
  const parts: (string | Blob)[] = [];
  const starts: number[] = [];
  let length = 0;
  const write = (part: string | Blob) => {
    parts.push(part);
    // Only ASCII is written as text.
    length += typeof part === 'string' ? part.length : part.size;
  };
  const writeObject = (dictionary: string, stream?: string | Blob) => {
    starts.push(length);
    write(`${starts.length} 0 obj\n${dictionary}\n`);
    if (stream !== undefined) {
      write('stream\n');
      write(stream);
      write('\nendstream\n');
    }
    write('endobj\n');
  };

  // Objects 1 and 2 are the catalogue and the page tree; each page takes three more.
  const pageNumbers = pictures.map((_, index) => 3 + index * 3);
  write('%PDF-1.4\n');
  writeObject('<< /Type /Catalog /Pages 2 0 R >>');
  writeObject(
    `<< /Type /Pages /Count ${pictures.length} /Kids [${pageNumbers.map((number) => `${number} 0 R`).join(' ')}] >>`,
  );
  pictures.forEach(({ jpeg, width, height }, index) => {
    const number = 3 + index * 3;
    const scale = Math.min(1, page.width / width, page.height / height);
    const [w, h] = [width * scale, height * scale];
    // A PDF knows no exponents, in which very small numbers are written.
    const matrix = [w, 0, 0, h, (page.width - w) / 2, (page.height - h) / 2].map((value) => value.toFixed(2));
    const drawing = `${matrix.join(' ')} cm /Picture Do`;
    writeObject(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}] /Contents ${number + 1} 0 R ` +
        `/Resources << /XObject << /Picture ${number + 2} 0 R >> >> >>`,
    );
    writeObject(`<< /Length ${drawing.length} >>`, drawing);
    writeObject(
      `<< /Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB ` +
        `/BitsPerComponent 8 /Filter /DCTDecode /Length ${jpeg.size} >>`,
      jpeg,
    );
  });

  const table = length;
  const rows = starts.map((start) => `${String(start).padStart(10, '0')} 00000 n \n`).join('');
  write(`xref\n0 ${starts.length + 1}\n0000000000 65535 f \n${rows}`);
  write(`trailer\n<< /Size ${starts.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`);
  return new Blob(parts, { type: 'application/pdf' });
}
