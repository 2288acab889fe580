import { escapeMarkup } from '#engine/text/markup';

/** The tags that take one value. */
export enum RichTextLabelType {
  Color = 'color',
  Size = 'size',
}

/** Builds markup. Texts that players typed go through `escapeMarkup` before they come here. */
export class RichTextUtils {
  /** The colour as 0xRRGGBB or as text. */
  static getColored(text: string, color: number | string): string {
    return RichTextUtils.decorateLabel(RichTextLabelType.Color, text, [toHex(color)]);
  }

  static getText(text: string, size: number, color: number | string): string {
    return RichTextUtils.decorateLabel(RichTextLabelType.Size, RichTextUtils.getColored(text, color), [size]);
  }

  /** A picture in the line. Lines stand around the middle of their pictures, so `align` is always "center". */
  static getImage(path: string, align: 'center', width: number, height: number): string {
    return `<img src="${escapeMarkup(path)}" align=${align} width=${width} height=${height}/>`;
  }

  static decorateLabel(type: RichTextLabelType, text: string, [value]: readonly (string | number)[]): string {
    return `<${type}=${value}>${text}</${type}>`;
  }
}

const toHex = (color: number | string): string =>
  typeof color === 'number' ? `#${color.toString(16).padStart(6, '0')}` : color;
