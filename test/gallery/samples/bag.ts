import { ItemLO } from '#config/tables/item';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BagModule } from '#module/bag/BagModule';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { Samples } from '../views';

const counts = [12, 8, 36, 24, 5, 18, 66, 9, 120, 7, 240, 99, 58, 412, 36, 77, 150, 999, 1_286_000, 64, 8600, 320];

/** Fills the bag with some of each item. */
function fill(): void {
  UnlockMgr.Ins.setCheck(Unlock.Level, () => true);
  BagModule.Ins.updateItemInfo(
    [...ItemLO.store.getValues()].map(({ id: code }, i) => ({ code, num: counts[i % counts.length] })),
  );
}

const using = (code: number) => () => {
  fill();
  return { itemInfo: BagModule.Ins.allItems.find((item) => item.code === code) };
};

export default {
  BagView: fill,
  BagNonselectableItemUsePanel: using(31000001),
  BagItemUseView: using(30000167),
} satisfies Samples;
