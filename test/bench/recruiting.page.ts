import { UIMgr } from '#core/manager/UIMgr';
import { GashaponConfig } from '#define/GashaConfig';
import { UILayerType } from '#extension/view/layers';
import { GashaponModule } from '#module/gashapon/GashaponModule';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const ROUND_COUNT = 10;

/** Measures the frames while ten heroes at a time are drawn, and what 100 draws leave in memory. */
export default async function measureHeroDraws() {
  countTextures();
  await openSmallStage();
  const { type, makeData } = await findView('GashaponMainView');
  UIMgr.Ins.open(type, UILayerType.View, makeData());
  await runFrames(30);
  await drawHeroes();
  const before = measureMemory();
  const times = await drawHeroes();
  const after = measureMemory();
  return [
    limitRow('a frame while heroes are drawn', median(times), 4),
    limitRow(`heap kept by ${10 * ROUND_COUNT} draws`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by the hero draws', after.textures - before.textures, 0, 'textures'),
  ];
}

async function drawHeroes(): Promise<number[]> {
  const times: number[] = [];
  for (let round = 0; round < ROUND_COUNT; round++) {
    GashaponModule.Ins.draw(GashaponConfig.High.Ten);
    while (!UIMgr.Ins.isOpen('GashaponResultView')) times.push(...(await runFrames(1)));
    UIMgr.Ins.close('GashaponResultView');
    await runFrames(10);
  }
  return times;
}
