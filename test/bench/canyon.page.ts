import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { toList } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import { BattleModule } from '#module/battle/BattleModule';
import { CanyonEventType, CanyonModule } from '#module/canyon/CanyonModule';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { simulateWave } from '../gallery/samples/canyon';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemoryAtRest, waitForLoading } from './pageMemory';
import { openSmallStage } from './smallStage';

const WAVE_COUNT = 100;
/** Waves with ten enemies. */
const CROWDED_WAVES = [39, 42, 45, 48, 51];

/** Measures frames while five heroes fight ten enemies in the canyon, and what a long run leaves in memory. */
export default async function measureCanyon() {
  // Discards log messages, because the browser's developer tools would keep them in memory.
  Log.setSink(() => {});
  countTextures();
  await openSmallStage();
  const { type, makeData } = await findView('CanyonBattleView');
  UIMgr.Ins.open(type, UILayerType.FullScreen, makeData());
  await waitForLoading();
  while (isFighting()) engine.step(1 / 10);

  const times: number[] = [];
  for (const wave of CROWDED_WAVES) {
    await startWave(wave);
    while (isFighting()) {
      const start = performance.now();
      engine.step(1 / 60);
      times.push(performance.now() - start);
    }
  }
  await playRun();
  const before = await measureMemoryAtRest();
  await playRun();
  const after = await measureMemoryAtRest();
  return [
    limitRow('A frame of 5 against 10 in the canyon', median(times), 4),
    limitRow(`heap kept by ${WAVE_COUNT} waves of the canyon`, (after.heap - before.heap) / 1024, 500, 'KB'),
    limitRow('textures kept by these waves', after.textures - before.textures, 0, 'textures'),
  ];
}

const isFighting = (): boolean => BattleModule.Ins.getRuntime(Battle.EBattleTypeCanyon).isInBattle;

async function startWave(stageId: number): Promise<void> {
  const module = CanyonModule.Ins;
  module.stageInfo = { ...module.stageInfo, stageId };
  simulateWave(`wave ${stageId}`);
  await waitForLoading();
}

/** Plays a run in which every wave is won and its rewards fly to the player. */
async function playRun(): Promise<void> {
  const reward = { rewards: toList([{ type: 1, code: 2, num: 100 }]) };
  const { draw } = engine;
  for (let wave = 1; wave <= WAVE_COUNT; wave++) {
    await startWave(wave);
    for (let frame = 0; isFighting(); frame++) {
      // Draws only one frame per wave, which is enough to create the textures.
      engine.draw = frame === 5 ? draw : null;
      engine.step(1 / 10);
    }
    CanyonModule.Ins.dispatchEvent(
      CanyonEventType.BattleResultWin,
      { rewards: reward, specialRewards: reward },
      { x: 0, y: 0 },
    );
  }
  engine.draw = draw;
}
