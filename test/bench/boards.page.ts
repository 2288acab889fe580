import { UIMgr } from '#core/manager/UIMgr';
import { Emitter } from '#engine/base/Emitter';
import { UILayerType } from '#extension/view/layers';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import type { ActivityViewBase } from '#module/activity/common/page/withActivity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { findView } from '../gallery/views';
import { type BenchmarkRow, limitRow, medianTimes } from './measure';
import { countTextures, measureMemoryAtRest } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const ROUND_COUNT = 100;
const UPDATES_PER_RUN = 20;
const BOARDS = ['LuckyTableView', 'ActView22', 'ActView343', 'ActView340', 'ActView18'];

/** Measures what 100 rounds of each board activity leave in memory, and the script time for drawing 36 jars. */
export default async function measureBoards() {
  countTextures();
  await openSmallStage();
  const rows: BenchmarkRow[] = [];
  for (const name of BOARDS) {
    const view = await openBoard(name);
    await playRounds(view, 10);
    const before = { ...(await measureMemoryAtRest()), ...countNodesAndListeners(view) };
    await playRounds(view, ROUND_COUNT);
    const after = { ...(await measureMemoryAtRest()), ...countNodesAndListeners(view) };
    rows.push(
      limitRow(`heap kept by ${ROUND_COUNT} rounds of ${name}`, (after.heap - before.heap) / 1024, 600, 'KB'),
      limitRow('textures, nodes and listeners kept by these rounds', countLeaks(before, after), 0, 'in all'),
    );
    if (name === 'ActView340') rows.push(measureJars(view));
    UIMgr.Ins.close(name);
    await runFrames(30);
  }
  return rows;
}

async function openBoard(name: string): Promise<ActivityViewBase> {
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
  await runFrames(60);
  return UIMgr.Ins.getView(name) as unknown as ActivityViewBase;
}

/** Plays several rounds. Each animation runs for a moment and is then skipped, as if the player had tapped. */
async function playRounds(view: ActivityViewBase, rounds: number): Promise<void> {
  for (let round = 0; round < rounds; round++) {
    view.operate({ times: 10, index: round % 36 });
    await runFrames(10, 1 / 20);
    view.skipRewardAnimations();
    await runFrames(2);
  }
}

type MemoryUse = Awaited<ReturnType<typeof measureMemoryAtRest>> & ReturnType<typeof countNodesAndListeners>;
const countLeaks = (before: MemoryUse, after: MemoryUse): number =>
  Math.max(0, after.textures - before.textures) + after.nodes - before.nodes + after.listeners - before.listeners;

const countNodesAndListeners = ({ root }: ActivityViewBase) => {
  const count = (node: NonNullable<typeof root>): number => node.children.reduce((sum, each) => sum + count(each), 1);
  return { nodes: count(root!), listeners: Emitter.totalRegistrations };
};

/**
 * Measures how long it takes to draw the jars. It switches between two floors, so that the jars change. It draws them
 * many times, because the browser's clock is too coarse for a single time.
 */
function measureJars(view: ActivityViewBase): BenchmarkRow {
  const data = ActivityModule.Ins.getData(Code.NanGuaDeng)!;
  const { draw } = medianTimes({
    draw() {
      for (let i = 0; i < UPDATES_PER_RUN; i++) {
        ActivityModule.Ins.setData(Code.NanGuaDeng, { ...data, poollayerK: 1 + (i % 2), zMap: data.zMap.map(() => 0) });
        view.updateView(undefined);
      }
    },
  });
  return limitRow('drawing 36 jars again', draw / UPDATES_PER_RUN, 1);
}
