import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { LettersPanel } from '../gallery/examples/LettersPanel';
import examples from '../gallery/samples/examples';
import { limitRow } from './measure';
import { countTextures, kept } from './pageMemory';
import { openSmallStage } from './smallStage';

const openings = 500;

/** Opening and closing a window of a thousand letters leaves nothing behind. */
export default async function views() {
  countTextures();
  await openSmallStage();
  await openAndClose(100);
  const before = kept();
  await openAndClose(openings);
  const after = kept();
  return [
    limitRow(`heap kept by ${openings} openings of a window`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by them', after.textures - before.textures, 0, 'textures'),
  ];
}

async function openAndClose(times: number): Promise<void> {
  for (let i = 0; i < times; i++) {
    UIMgr.Ins.open(LettersPanel, UILayerType.View, examples.LettersPanel());
    while (!UIMgr.Ins.isOpen(LettersPanel) || assets.isLoading) {
      engine.step(1 / 60);
      await new Promise((done) => setTimeout(done));
    }
    for (let frame = 0; frame < 5; frame++) engine.step(1 / 20);
    // Destroyed at once, not kept for reuse.
    UIMgr.Ins.close(LettersPanel, true);
    for (let frame = 0; frame < 5; frame++) engine.step(1 / 20);
  }
}
