/**
 * Writes a one-page PDF by hand: a content stream, seven numbered objects, then the table of their
 * offsets and the trailer. Text goes in as four hex digits per character, which keeps the whole
 * file ASCII, so string lengths can serve as byte lengths and offsets.
 */
const hex = (text: string) => [...text].map((letter) => letter.charCodeAt(0).toString(16).padStart(4, '0')).join('')

/** A document of one page with these lines, the first of them large. */
export function drawPdf([title, ...lines]: string[]) {
  const text = `BT /F 26 Tf 72 740 Td <${hex(title)}> Tj /F 13 Tf 0 -20 Td ${lines.map((line) => `0 -24 Td <${hex(line)}> Tj`).join(' ')} ET`
  // The position in this list is the object number, and references such as "4 0 R" count on it, so
  // a new object belongs at the end.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> /FontDescriptor 7 0 R /DW 1000 >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    // The offset must be read before the object is appended. Its table entry has to be exactly 20
    // bytes, hence the padding and the space before the line break.
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const size = objects.length + 1
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
}
