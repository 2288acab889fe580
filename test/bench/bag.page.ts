import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ItemLO } from '#config/tables/item';
import { UIMgr } from '#core/manager/UIMgr';
import { BagModule } from '#module/bag/BagModule';
import { BagView } from '#module/bag/BagView';
import { HangUpView } from '#module/hangUp/HangUpView';
import { EPropType_Prop_Enum } from '#proxy/PropProto';
import { limitRow, median, medianTimes } from './measure';
import { measureFrame, measureOpening, openSmallStage, yieldToBrowser } from './smallStage';

const STACK_COUNT = 2000;
const ROW_HEIGHT = 122;

/**
 * Measures the script time for opening a full bag, from the tap until everything shows, and for scrolling through it.
 */
export default async function measureBag() {
  await openSmallStage();
  fillBag();
  await measureOpening(HangUpView);

  const openings = [await measureOpening(BagView)];
  while (openings.length < 9) {
    UIMgr.Ins.close(BagView, true);
    openings.push(await measureOpening(BagView));
  }
  const list = UIMgr.Ins.getView(BagView)!.component('list_items', ScrollerListComponent);
  const rows = list.dataProvider.length / list.colCount;
  let row = 0;
  const scroll = () => {
    // Scrolls as fast as a finger can flick.
    row = (row + 0.5) % rows;
    list.scrollerView!.scrollToOffset(0, row * ROW_HEIGHT);
    return measureFrame();
  };
  // Shows every picture once before measuring. Later, the pictures are already loaded.
  for (let i = 0; i < 300; i++) {
    scroll();
    await yieldToBrowser();
  }
  const { frames } = medianTimes({
    frames: () => {
      for (let i = 0; i < 10; i++) scroll();
    },
  });
  return [
    limitRow(`opening a bag of ${STACK_COUNT.toLocaleString('en')} stacks`, median(openings), 100),
    limitRow('a frame of scrolling through the bag', frames / 10, 2),
  ];
}

/** Fills the bag. Stacks of the same item have different expiry times. */
function fillBag(): void {
  const materials = ItemLO.store.getValues().filter(({ type }) => type === EPropType_Prop_Enum.EPropTypeGemeral);
  const createRecord = (_: unknown, i: number) => ({
    code: materials[i % materials.length].id,
    num: 1 + (i % 999),
    expiredDt: 4_000_000_000 + i,
  });
  BagModule.Ins.updateItemInfo(Array.from({ length: STACK_COUNT }, createRecord));
}
