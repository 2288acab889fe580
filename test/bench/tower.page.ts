import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { ChampionModule } from '#module/champion/ChampionModule';
import { championInfo } from '../gallery/samples/champion';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const VISIT_COUNT = 100;

/** Number of frames for the leader's flight to the next tower, including the run-up and the landing. */
const FLIGHT_FRAMES = 230;

/**
 * Measures frame times while the leader flies to the next tower, and how much memory stays in use after 100 visits to
 * the tower.
 */
export default async function measureTower() {
  countTextures();
  await openSmallStage();
  const { type } = await findView('ChampionView');
  const open = async (floor: number) => {
    ChampionModule.Ins.updateInfo(championInfo(floor, floor - 11));
    UIMgr.Ins.open(type, UILayerType.View);
    await runFrames(10);
  };
  const close = async () => {
    UIMgr.Ins.close(type, true);
    await runFrames(4);
  };
  const visitRepeatedly = async () => {
    for (let i = 0; i < VISIT_COUNT; i++) {
      await open(11 + 10 * (i % 28));
      await close();
    }
  };

  const times: number[] = [];
  for (const floor of [11, 121, 281]) {
    await open(floor);
    ChampionModule.Ins.onChestOpened(floor - 1);
    ChampionModule.Ins.continueAfterReward();
    times.push(...(await runFrames(FLIGHT_FRAMES)));
    await close();
  }
  // Visits the tower before the measurement, because the browser's memory use becomes stable only after a while.
  await visitRepeatedly();
  const before = measureMemory();
  await visitRepeatedly();
  const after = measureMemory();
  return [
    limitRow("a frame of the leader's flight to the next tower", median(times), 4),
    limitRow(`heap kept by ${VISIT_COUNT} visits to the tower`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by the visits to the tower', after.textures - before.textures, 0, 'textures'),
  ];
}
