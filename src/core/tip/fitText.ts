import type { RichText } from '#engine/text/RichText';

/** A short text makes its node as wide as itself, a long one breaks its lines at that width. */
export function fitText(line: RichText, markup: string, mostWidth: number): void {
  line.maxWidth = 0;
  line.string = markup;
  if (line.node.width > mostWidth) line.maxWidth = mostWidth;
}
