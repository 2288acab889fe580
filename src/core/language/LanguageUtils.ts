import { singleton } from '#extension/base/singleton';

/** Languages in which a discount tells what is taken off, not what is left to pay. */
const takingOff = ['ko', 'gko', 'ja', 'gja', 'en', 'gTW', 'TW'];
const currencyFirst = ['cn', 'gTW', 'TW'];
/** Here the currency decides on which side it stands. */
const currencyDecides = ['gja', 'en'];

/** Writes prices and discounts as the player's country does. */
export class LanguageUtils {
  static getInstance(): LanguageUtils {
    return singleton(LanguageUtils);
  }

  /** Such as "cn" or "TW"; empty where the host names none. */
  _language = '';
  /** 0: the currency follows the price where the language leaves it open. */
  _currencyOrder = 0;

  getLanguage(): string {
    return this._language;
  }

  /**
   * What is paid of the full price, as 8 or 80 for eighty percent. Style 0 writes the shown number in percent, 1 with "折",
   * 2 alone.
   */
  getPriceDiscountByLan(value: number, style = 0): string {
    const units = ['%', '折', ''];
    return this.discount(value) + (units[style] ?? units[0]);
  }

  getPriceTextByLan(price: number | string, suffix: string): string {
    return this.getPriceTextByLan2(price, suffix).join('');
  }

  /** The price and its currency in the order in which they are read. */
  getPriceTextByLan2(price: number | string, suffix: string): (number | string)[] {
    const isFirst = currencyDecides.includes(this._language)
      ? this._currencyOrder !== 0
      : currencyFirst.includes(this._language);
    return isFirst ? [suffix, price] : [price, suffix];
  }

  /** All prices are in the player's own currency already. */
  currencyConversion(price: number, suffix: string): { price: number; IAPSuffix: string } {
    return { price, IAPSuffix: suffix };
  }

  private discount(value: number): number {
    if (takingOff.includes(this._language)) return 100 - (value < 10 ? Math.round(value * 10) : value);
    if (this._language !== 'cn') return 0;
    return value % 10 === 0 ? value / 10 : value;
  }
}
