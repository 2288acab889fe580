import type { RichText } from '#engine/text/RichText';

/** Sets a text. The node becomes as wide as a short text; a longer one is wrapped at the maximum width. */
export function fitText(line: RichText, markup: string, mostWidth: number): void {
  line.maxWidth = 0;
  line.string = markup;
  if (line.node.width > mostWidth) line.maxWidth = mostWidth;
}
