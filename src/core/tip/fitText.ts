import type { RichText } from '#engine/text/RichText';

/** Sets a text and the width of its node. A text that is longer than the maximum width is wrapped. */
export function fitText(richText: RichText, markup: string, maxWidth: number): void {
  richText.maxWidth = 0;
  richText.string = markup;
  if (richText.node.width > maxWidth) richText.maxWidth = maxWidth;
}
