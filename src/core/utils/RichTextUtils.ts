import { escapeMarkup } from '#engine/text/markup';

/** Tags with a single value. */
export enum RichTextLabelType {
  Color = 'color',
  Size = 'size',
}

/** Builds markup for rich text. Pass texts that players typed through `escapeMarkup` first. */
export class RichTextUtils {
  /** Text in a colour, given as 0xRRGGBB or as a string. */
  static getColored(text: string, color: number | string): string {
    return RichTextUtils.decorateLabel(RichTextLabelType.Color, text, [toHex(color)]);
  }

  static getText(text: string, size: number, color: number | string): string {
    return RichTextUtils.decorateLabel(RichTextLabelType.Size, RichTextUtils.getColored(text, color), [size]);
  }

  /** Picture inside a line of text. Pictures are always centred vertically, so `align` is always "center". */
  static getImage(path: string, align: 'center', width: number, height: number): string {
    return `<img src="${escapeMarkup(path)}" align=${align} width=${width} height=${height}/>`;
  }

  static decorateLabel(type: RichTextLabelType, text: string, [value]: readonly (string | number)[]): string {
    return `<${type}=${value}>${text}</${type}>`;
  }
}

const toHex = (color: number | string): string =>
  typeof color === 'number' ? `#${color.toString(16).padStart(6, '0')}` : color;
