import { ItemLO } from '#config/tables/item';
import { BagModule } from '#module/bag/BagModule';
import type { Samples } from '../views';

const counts = [12, 8, 36, 24, 5, 18, 66, 9, 120, 7, 240, 99, 58, 412, 36, 77, 150, 999, 1_286_000, 64, 8600, 320];

/** Some of everything. */
const fill = () =>
  BagModule.Ins.updateItemInfo(
    [...ItemLO.store.getValues()].map(({ id: code }, i) => ({ code, num: counts[i % counts.length] })),
  );

const using = (code: number) => () => {
  fill();
  return { itemInfo: BagModule.Ins.allItems.find((item) => item.code === code) };
};

export default {
  BagView: fill,
  BagNonselectableItemUsePanel: using(31000001),
  BagItemUseView: using(30000167),
} satisfies Samples;
