import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { UILayerType } from '#extension/view/layers';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const VISIT_COUNT = 100;
/**
 * Seconds of game time per measurement. Shorter measurements would be inaccurate, because the browser's clock is
 * coarse.
 */
const MEASURED_SECONDS = 20;

/** Measures frame times in the main view for pets, and how much memory stays in use after 100 visits to this view. */
export default async function measurePets() {
  countTextures();
  await openSmallStage();
  const { type, makeData } = await findView('FriendPetMainPanel');
  const open = async () => {
    UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
    await runFrames(10);
  };
  const close = async () => {
    UIMgr.Ins.close(type, true);
    await runFrames(4);
  };
  const openAndCloseRepeatedly = async () => {
    for (let i = 0; i < VISIT_COUNT; i++) {
      await open();
      await close();
    }
  };

  await open();
  await runFrames(200);
  const frameTime = median(await runFrames(300));
  const { draw } = engine;
  engine.draw = null;
  const scriptTimes: number[] = [];
  for (let i = 0; i < VISIT_COUNT; i++) scriptTimes.push(measureTimePerSecond(MEASURED_SECONDS));
  engine.draw = draw;
  await close();
  await openAndCloseRepeatedly();
  const before = measureMemory();
  await openAndCloseRepeatedly();
  const after = measureMemory();
  return [
    limitRow('a frame of the pets at work', frameTime, 2),
    limitRow('script time for one second of the game, without drawing', median(scriptTimes), 1),
    limitRow(`heap kept by ${VISIT_COUNT} visits to the pets`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by the visits to the pets', after.textures - before.textures, 0, 'textures'),
  ];
}

/** Returns the script time in milliseconds for one second of the game. Drawing must be turned off. */
function measureTimePerSecond(count: number): number {
  const start = performance.now();
  for (let frame = 0; frame < count * 60; frame++) engine.step(1 / 60);
  return (performance.now() - start) / count;
}
