import { ConstLO } from './tables/constant';
import { PublicBuyCostLO } from './tables/vip';

/** Values, for those who don't want a row. */
export class ConfigMgr {
  /** A named constant as a number; 0 when there is none of that name. */
  static getConstValue(key: string): number {
    return Number(ConstLO.get(key)?.constValue ?? 0);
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
