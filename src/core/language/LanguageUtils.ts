import { singleton } from '#extension/base/singleton';

/** Languages in which a discount is shown as the reduction: 20 % instead of the 80 % that remain to be paid. */
const REDUCTION_LANGUAGES = ['ko', 'gko', 'ja', 'gja', 'en', 'gTW', 'TW'];
const CURRENCY_FIRST_LANGUAGES = ['cn', 'gTW', 'TW'];
/** Languages in which `_currencyOrder` decides whether the currency stands before or after the price. */
const CONFIGURABLE_LANGUAGES = ['gja', 'en'];

/** Formats prices and discounts as usual in the player's country. */
export class LanguageUtils {
  static getInstance(): LanguageUtils {
    return singleton(LanguageUtils);
  }

  /** Language code such as "cn" or "TW"; empty if the host names none. */
  _language = '';
  /**
   * Order of price and currency in the languages of `CONFIGURABLE_LANGUAGES`: 0 puts the price first, other values put
   * the currency first.
   */
  _currencyOrder = 0;

  getLanguage(): string {
    return this._language;
  }

  /**
   * Formats a discount. `value` is the part of the price that remains to be paid: 8 and 80 both mean 80 percent.
   * `style` 0 adds "%", 1 adds "折", and 2 adds nothing.
   */
  getPriceDiscountByLan(value: number, style = 0): string {
    const units = ['%', '折', ''];
    return this.discount(value) + (units[style] ?? units[0]);
  }

  getPriceTextByLan(price: number | string, suffix: string): string {
    return this.getPriceTextByLan2(price, suffix).join('');
  }

  /** Returns the price and its currency in reading order. */
  getPriceTextByLan2(price: number | string, suffix: string): (number | string)[] {
    const isCurrencyFirst = CONFIGURABLE_LANGUAGES.includes(this._language)
      ? this._currencyOrder !== 0
      : CURRENCY_FIRST_LANGUAGES.includes(this._language);
    return isCurrencyFirst ? [suffix, price] : [price, suffix];
  }

  /** Returns the price unchanged, because all prices are already in the player's currency. */
  currencyConversion(price: number, suffix: string): { price: number; IAPSuffix: string } {
    return { price, IAPSuffix: suffix };
  }

  private discount(value: number): number {
    if (REDUCTION_LANGUAGES.includes(this._language)) return 100 - (value < 10 ? Math.round(value * 10) : value);
    if (this._language !== 'cn') return 0;
    return value % 10 === 0 ? value / 10 : value;
  }
}
