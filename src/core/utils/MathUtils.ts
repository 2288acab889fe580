const chineseDigits = '零一二三四五六七八九';
const digitUnits = ['', '十', '百', '千'];
const groupUnits = ['', '万', '亿', '兆'];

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
        text += (isAfterZero ? chineseDigits[0] : '') + chineseDigits[digit] + digitUnits[exponent % 4];
        isGroupEmpty = false;
      }
      isAfterZero = digit === 0;
      if (exponent % 4 === 0 && !isGroupEmpty) {
        text += groupUnits[exponent / 4];
        isGroupEmpty = true;
      }
    }
    return (value < 0 ? '负' : '') + (text.replace(/^一十/, '十') || chineseDigits[0]);
  }
}
