/*
 * Opens the recruiting view, requests ten draws at a time and steps frames until each result
 * window appears. `drawHeroes` runs twice: the first pass only warms up, the second supplies the
 * frame times and lies between the two memory measurements.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { GashaponConfig } from '#define/GashaConfig';
import { UILayerType } from '#extension/view/layers';
import { GashaponModule } from '#module/gashapon/GashaponModule';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const ROUND_COUNT = 10;

/**
 * Measures frame times during hero draws (ten random heroes at a time), and how much memory stays in use after 100 hero
 * draws.
 */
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
    limitRow('a frame during hero draws', median(times), 4),
    limitRow(`heap kept by ${10 * ROUND_COUNT} hero draws`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by the hero draws', after.textures - before.textures, 0, 'textures'),
  ];
}

async function drawHeroes(): Promise<number[]> {
  const times: number[] = [];
  for (let round = 0; round < ROUND_COUNT; round++) {
    GashaponModule.Ins.draw(GashaponConfig.High.Ten);
    // The number of samples depends on how many frames pass before the result opens. The loop has
    // no other exit, so a result window that never opens would keep it running.
    while (!UIMgr.Ins.isOpen('GashaponResultView')) times.push(...(await runFrames(1)));
    UIMgr.Ins.close('GashaponResultView');
    // Gives the closed window ten frames to go away. They are left out of the times.
    await runFrames(10);
  }
  return times;
}
