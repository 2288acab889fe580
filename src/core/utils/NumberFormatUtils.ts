import { NUMBER_UNITS } from '#define/NumberUnits';
import { Mathf } from './Mathf';
import { MathUtils } from './MathUtils';

/** Smallest number that is shortened. */
const MIN_SHORTENED_NUMBER = 10_000;

export class NumberFormatUtils {
  /**
   * Formats a large number with a unit and about three digits: 12.3万, 1.05亿. Rounds down, so that it never shows more
   * than the player has.
   */
  static formatNumStyle1(value: number): string {
    const absoluteValue = Math.abs(value);
    const unit =
      absoluteValue >= MIN_SHORTENED_NUMBER && NUMBER_UNITS.find((candidate) => absoluteValue >= candidate.size);
    if (!unit) return String(Math.trunc(value) || 0);
    const amount = absoluteValue / unit.size;
    const decimals = amount < 10 ? 2 : amount < 100 ? 1 : 0;
    return `${value < 0 ? '-' : ''}${Mathf.floor(amount, decimals)}${unit.name}`;
  }

  static formatToCNNum(value: number): string {
    return MathUtils.formatNumToCharacter(value);
  }
}
