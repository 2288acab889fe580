import { RewardList } from '#config/schema/entities';
import { BagModule } from '#module/bag/BagModule';
import { CrystalTowerModule } from '#module/crystalTower/CrystalTowerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Samples } from '../views';

const HELD = [68, 31, 12, 4, 1];
const POINTS = 126;
const GRADE = 5;

/** Gives the player some crystals of each kind, and almost enough points for the next prize. */
function mine(): void {
  const module = CrystalTowerModule.Ins;
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  module.updateInfo({ grade: GRADE });
  const [, point] = module.kinds[0].points!.triples[0];
  BagModule.Ins.updateItemInfo([
    ...module.kinds.map(({ costs }, i) => ({ code: costs!.triples[0][1], num: HELD[i] })),
    { code: point, num: POINTS },
  ]);
}

/** Stands in for the server: each crystal contains its first prize. */
function playAlone(): void {
  const module = CrystalTowerModule.Ins;
  module.open = (code, num) =>
    void module.later(0.05, () => {
      const kind = module.kinds.find((each) => each.code === code)!;
      BagModule.Ins.removeItem({ code: kind.costs!.triples[0][1], num });
      BagModule.Ins.addItems(kind.points!.triples.map(([, code, each]) => ({ code, num: each * num })));
      module.onOpened(new RewardList([kind.prizes![0][0], ...kind.points!.triples]), num);
    });
}

export default {
  CrystalTowerMainView: () => {
    mine();
    playAlone();
  },
  CrystalTowerOddsPanel: mine,
} satisfies Samples;
