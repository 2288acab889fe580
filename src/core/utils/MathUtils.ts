const CHINESE_DIGITS = '零一二三四五六七八九';
const DIGIT_UNITS = ['', '十', '百', '千'];
const GROUP_UNITS = ['', '万', '亿', '兆'];

export class MathUtils {
  /** A number in Chinese numerals: 12 is 十二, 105 is 一百零五. */
  static formatNumToCharacter(value: number): string {
    const decimalDigits = String(Math.floor(Math.abs(value)));
    let text = '';
    let isAfterZero = false;
    let isGroupEmpty = true;
    for (let i = 0; i < decimalDigits.length; i++) {
      const digit = Number(decimalDigits[i]);
      const exponent = decimalDigits.length - 1 - i;
      if (digit > 0) {
        text += (isAfterZero ? CHINESE_DIGITS[0] : '') + CHINESE_DIGITS[digit] + DIGIT_UNITS[exponent % 4];
        isGroupEmpty = false;
      }
      isAfterZero = digit === 0;
      if (exponent % 4 === 0 && !isGroupEmpty) {
        text += GROUP_UNITS[exponent / 4];
        isGroupEmpty = true;
      }
    }
    return (value < 0 ? '负' : '') + (text.replace(/^一十/, '十') || CHINESE_DIGITS[0]);
  }
}
