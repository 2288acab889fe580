import { RewardList } from '#config/schema/entities';
import { BagModule } from '#module/bag/BagModule';
import { CrystalTowerModule } from '#module/crystalTower/CrystalTowerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Samples } from '../views';

const CRYSTAL_COUNTS = [68, 31, 12, 4, 1];
const POINT_COUNT = 126;
const GRADE = 5;

/** Gives the player some crystals of each kind, and almost enough points for the next prize. */
function giveCrystals(): void {
  const module = CrystalTowerModule.Ins;
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  module.updateInfo({ grade: GRADE });
  const [, pointCode] = module.kinds[0].points!.triples[0];
  BagModule.Ins.updateItemInfo([
    ...module.kinds.map(({ costs }, i) => ({ code: costs!.triples[0][1], num: CRYSTAL_COUNTS[i] })),
    { code: pointCode, num: POINT_COUNT },
  ]);
}

/** Replaces the server: each opened crystal gives the first prize of its kind. */
function mockOpening(): void {
  const module = CrystalTowerModule.Ins;
  module.open = (code, num) =>
    void module.runLater(0.05, () => {
      const crystal = module.kinds.find((each) => each.code === code)!;
      BagModule.Ins.removeItem({ code: crystal.costs!.triples[0][1], num });
      BagModule.Ins.addItems(crystal.points!.triples.map(([, code, each]) => ({ code, num: each * num })));
      module.onOpened(new RewardList([crystal.prizes![0][0], ...crystal.points!.triples]), num);
    });
}

export default {
  CrystalTowerMainView: () => {
    giveCrystals();
    mockOpening();
  },
  CrystalTowerOddsPanel: giveCrystals,
} satisfies Samples;
