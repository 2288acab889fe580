import { crystalTargetOf } from '#config/crystalTower';
import { CrystalTowerLO } from '#config/tables/challenge';
import { MAX_CRYSTALS_AT_ONCE } from '#define/CrystalTower';
import * as CrystalTowerProto from '#proxy/CrystalTowerProto';
import { amountOf, canPay } from '#sandbox/common/trade';
import { crystalTowerOf } from '#sandbox/features/crystalTower';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Opens all crystals, and claims the prizes that the player can pay for with the points from the crystals. */
export default ({ player, ask }: SimulatedPlayer): void => {
  const tower = crystalTowerOf(player);
  for (const { code, costs } of CrystalTowerLO.store.getValues()) {
    const [type, itemCode] = costs!.triples[0];
    for (let remaining = amountOf(player, type, itemCode); remaining > 0; remaining -= MAX_CRYSTALS_AT_ONCE) {
      const num = Math.min(remaining, MAX_CRYSTALS_AT_ONCE);
      ask(CrystalTowerProto.OpenCrystal_CrystalTower_C2S, { code, num, opened: tower.opened[code] });
    }
  }
  while (canPay(player, crystalTargetOf(tower.grade)!.costs!.triples)) {
    ask(CrystalTowerProto.GetCrystalTowerReward_CrystalTower_C2S, { grade: tower.grade });
  }
};
