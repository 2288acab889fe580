import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { findView, type ShownView } from '../gallery/views';
import { limitRow } from './measure';
import { countTextures, kept } from './pageMemory';
import { frames, openSmallStage } from './smallStage';

const ROUNDS = 100;
const PAGES = [
  ...['HeroEquipMainView', 'ToySelectView', 'ToyUpStarView', 'ToyMakerView', 'HeroQuickTrainView', 'RuneSelectView'],
  ...['MagicalSelectPanel', 'MagicalTrainPanel', 'HandBookMainView', 'CommonRankAndRewardPanel', 'SeasonArenaMainView'],
];

/** Measures what repeated visits to gear, rankings and the arena leave in memory. */
export default async function visits() {
  countTextures();
  await openSmallStage();
  const pages = await Promise.all(PAGES.map(findView));
  // The browser's memory use becomes stable only after a while.
  await visit(pages, ROUNDS);
  const before = kept();
  await visit(pages, ROUNDS);
  const after = kept();
  return [
    limitRow(`heap kept by ${ROUNDS} visits to each of these views`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by these visits', after.textures - before.textures, 0, 'textures'),
  ];
}

async function visit(pages: readonly ShownView[], rounds: number): Promise<void> {
  for (let round = 0; round < rounds; round++) {
    for (const { type, makeData } of pages) {
      UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
      await frames(6, 1 / 20);
      UIMgr.Ins.close(type, true);
      await frames(4, 1 / 20);
    }
  }
}
