const LINES_PER_CHUNK = 10;

/** Splits a text into parts of up to ten lines. */
export function chunkLines(text: string): string[] {
  const lines = text.split(/\r?\n/);
  const chunks: string[] = [];
  for (let i = 0; i < lines.length; i += LINES_PER_CHUNK) chunks.push(lines.slice(i, i + LINES_PER_CHUNK).join('\n'));
  return chunks;
}
