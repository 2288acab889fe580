import type { RichText } from '#engine/text/RichText';

/** Sets a text. The node becomes as wide as a short text; a longer one is wrapped at the maximum width. */
export function fitText(richText: RichText, markup: string, maxWidth: number): void {
  richText.maxWidth = 0;
  richText.string = markup;
  if (richText.node.width > maxWidth) richText.maxWidth = maxWidth;
}
