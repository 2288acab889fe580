import { type Constants, ConstLO } from './tables/constant';
import { PublicBuyCostLO } from './tables/vip';

type NumberConstant = { [K in keyof Constants]: Constants[K] extends number ? K : never }[keyof Constants];

/** Values, for those who don't want a row. */
export class ConfigMgr {
  /** A constant that is a number; 0 when there is no row for it. */
  static getConstValue(key: NumberConstant): number {
    return ConstLO.value(key) ?? 0;
  }

  /** Prices a module's next purchase; those beyond its last row cost what the last does. */
  static publicBuyCostConfig(moduleId: number, buyCount: number): PublicBuyCostLO | undefined {
    let price: PublicBuyCostLO | undefined;
    PublicBuyCostLO.store.forEach((row) => {
      if (row.type !== moduleId || row.num > buyCount + 1) return;
      if (!price || row.num > price.num) price = row;
    });
    return price;
  }
}
