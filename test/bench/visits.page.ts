import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { findView, type ShownView } from '../gallery/views';
import { limitRow } from './measure';
import { countTextures, kept } from './pageMemory';
import { openSmallStage } from './smallStage';

const ROUNDS = 100;
const PAGES = [
  ...['HeroEquipMainView', 'ToySelectView', 'ToyUpStarView', 'ToyMakerView', 'HeroQuickTrainView', 'RuneSelectView'],
  ...['MagicalSelectPanel', 'MagicalTrainPanel', 'HandBookMainView'],
];

/** Whoever looks at the gear again and again leaves nothing behind. */
export default async function visits() {
  countTextures();
  await openSmallStage();
  const pages = await Promise.all(PAGES.map(findView));
  await visit(pages, 30);
  const before = kept();
  await visit(pages, ROUNDS);
  const after = kept();
  return [
    limitRow(`heap kept by ${ROUNDS} times through all pages of gear`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by them', after.textures - before.textures, 0, 'textures'),
  ];
}

async function visit(pages: readonly ShownView[], rounds: number): Promise<void> {
  for (let round = 0; round < rounds; round++) {
    for (const { type, makeData } of pages) {
      UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
      await frames(6);
      UIMgr.Ins.close(type, true);
      await frames(4);
    }
  }
}

async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) {
    engine.step(1 / 20);
    // Lets the browser hand over what has been loaded.
    do await new Promise((done) => setTimeout(done));
    while (assets.isLoading);
  }
}
