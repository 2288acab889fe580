import { ItemLO } from '#config/tables/item';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BagModule } from '#module/bag/BagModule';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { Samples } from '../views';

const SAMPLE_COUNTS = [
  12, 8, 36, 24, 5, 18, 66, 9, 120, 7, 240, 99, 58, 412, 36, 77, 150, 999, 1_286_000, 64, 8600, 320,
];

/** Fills the bag with some of each item. */
function fillBag(): void {
  UnlockMgr.Ins.setCheck(Unlock.Level, () => true);
  BagModule.Ins.updateItemInfo(
    [...ItemLO.store.getValues()].map(({ id: code }, i) => ({ code, num: SAMPLE_COUNTS[i % SAMPLE_COUNTS.length] })),
  );
}

const itemUseData = (code: number) => () => {
  fillBag();
  return { itemInfo: BagModule.Ins.allItems.find((item) => item.code === code) };
};

export default {
  BagView: fillBag,
  BagNonselectableItemUsePanel: itemUseData(31000001),
  BagItemUseView: itemUseData(30000167),
} satisfies Samples;
