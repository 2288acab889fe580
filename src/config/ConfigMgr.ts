import { type Constants, ConstLO } from './tables/constant';
import { PublicBuyCostLO } from './tables/vip';

type NumberConstant = { [K in keyof Constants]: Constants[K] extends number ? K : never }[keyof Constants];

/** Reads single configuration values without exposing table rows. */
export class ConfigMgr {
  /** Returns a numeric constant, or 0 if it has no row. */
  static getConstValue(key: NumberConstant): number {
    return ConstLO.value(key) ?? 0;
  }

  /** Returns the price row of a module's next purchase. Purchases after the last row cost the same as the last row. */
  static publicBuyCostConfig(moduleId: number, buyCount: number): PublicBuyCostLO | undefined {
    let price: PublicBuyCostLO | undefined;
    PublicBuyCostLO.store.forEach((row) => {
      if (row.type !== moduleId || row.num > buyCount + 1) return;
      if (!price || row.num > price.num) price = row;
    });
    return price;
  }
}
