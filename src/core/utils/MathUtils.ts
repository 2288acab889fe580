const digits = '零一二三四五六七八九';
const places = ['', '十', '百', '千'];
const groups = ['', '万', '亿', '兆'];

export class MathUtils {
  /** A number in Chinese numerals: 12 is 十二, 105 is 一百零五. */
  static formatNumToCharacter(value: number): string {
    const figures = String(Math.floor(Math.abs(value)));
    let text = '';
    let hasGap = false;
    let isGroupEmpty = true;
    for (let i = 0; i < figures.length; i++) {
      const digit = Number(figures[i]);
      const place = figures.length - 1 - i;
      if (digit > 0) {
        text += (hasGap ? digits[0] : '') + digits[digit] + places[place % 4];
        isGroupEmpty = false;
      }
      hasGap = digit === 0;
      if (place % 4 === 0 && !isGroupEmpty) {
        text += groups[place / 4];
        isGroupEmpty = true;
      }
    }
    return (value < 0 ? '负' : '') + (text.replace(/^一十/, '十') || digits[0]);
  }
}
