import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { findView, type ShownView } from '../gallery/views';
import { limitRow } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const ROUND_COUNT = 100;
const VIEW_NAMES = [
  ...['HeroEquipMainView', 'ToySelectView', 'ToyUpStarView', 'ToyMakerView', 'HeroQuickTrainView', 'RuneSelectView'],
  ...['MagicalSelectPanel', 'MagicalTrainPanel', 'HandBookMainView', 'CommonRankAndRewardPanel', 'SeasonArenaMainView'],
];

/** Measures how much memory stays in use after repeated visits to the views of gear, rankings and the arena. */
export default async function measureVisits() {
  countTextures();
  await openSmallStage();
  const views = await Promise.all(VIEW_NAMES.map(findView));
  // Visits the views before the measurement, because the browser's memory use becomes stable only after a while.
  await visitViews(views, ROUND_COUNT);
  const before = measureMemory();
  await visitViews(views, ROUND_COUNT);
  const after = measureMemory();
  return [
    limitRow(
      `heap kept by ${ROUND_COUNT} visits each to gear, rankings and the arena`,
      (after.heap - before.heap) / 1024,
      500,
      'KB',
    ),
    limitRow(
      'textures kept by the visits to gear, rankings and the arena',
      after.textures - before.textures,
      0,
      'textures',
    ),
  ];
}

async function visitViews(views: readonly ShownView[], rounds: number): Promise<void> {
  for (let round = 0; round < rounds; round++) {
    for (const { type, makeData } of views) {
      UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
      await runFrames(6, 1 / 20);
      UIMgr.Ins.close(type, true);
      await runFrames(4, 1 / 20);
    }
  }
}
