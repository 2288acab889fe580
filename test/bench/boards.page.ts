import { UIMgr } from '#core/manager/UIMgr';
import { Emitter } from '#engine/base/Emitter';
import { UILayerType } from '#extension/view/layers';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import type { ActivityShowing } from '#module/activity/common/page/withActivity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { findView } from '../gallery/views';
import { limitRow, medians, type Row } from './measure';
import { countTextures, measureMemoryAtRest } from './pageMemory';
import { frames, openSmallStage } from './smallStage';

const ROUNDS = 100;
const MANY = 20;
const BOARDS = ['LuckyTableView', 'ActView22', 'ActView343', 'ActView340', 'ActView18'];

/** Measures what 100 rounds of each board activity leave in memory, and the script time for drawing 36 jars. */
export default async function boards() {
  countTextures();
  await openSmallStage();
  const rows: Row[] = [];
  for (const name of BOARDS) {
    const view = await open(name);
    await play(view, 10);
    const before = { ...(await measureMemoryAtRest()), ...counts(view) };
    await play(view, ROUNDS);
    const after = { ...(await measureMemoryAtRest()), ...counts(view) };
    rows.push(
      limitRow(`heap kept by ${ROUNDS} rounds of ${name}`, (after.heap - before.heap) / 1024, 600, 'KB'),
      limitRow('textures, nodes and listeners kept by these rounds', grown(before, after), 0, 'in all'),
    );
    if (name === 'ActView340') rows.push(jars(view));
    UIMgr.Ins.close(name);
    await frames(30);
  }
  return rows;
}

async function open(name: string): Promise<ActivityShowing> {
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
  await frames(60);
  return UIMgr.Ins.getView(name) as unknown as ActivityShowing;
}

/** Plays several rounds. Each animation shows for a moment and is then ended, as by a tap. */
async function play(view: ActivityShowing, rounds: number): Promise<void> {
  for (let round = 0; round < rounds; round++) {
    view.operate({ times: 10, index: round % 36 });
    await frames(10, 1 / 20);
    view.skipRewardAnimations();
    await frames(2);
  }
}

type Kept = Awaited<ReturnType<typeof measureMemoryAtRest>> & ReturnType<typeof counts>;
const grown = (before: Kept, after: Kept): number =>
  Math.max(0, after.textures - before.textures) + after.nodes - before.nodes + after.listeners - before.listeners;

const counts = ({ root }: ActivityShowing) => {
  const count = (node: NonNullable<typeof root>): number => node.children.reduce((sum, each) => sum + count(each), 1);
  return { nodes: count(root!), listeners: Emitter.total };
};

/**
 * Measures drawing the jars. Alternates between two floors, so that the jars change, and repeats it because the
 * browser's clock is too coarse for a single time.
 */
function jars(view: ActivityShowing): Row {
  const data = ActivityModule.Ins.getData(Code.NanGuaDeng)!;
  const { draw } = medians({
    draw() {
      for (let i = 0; i < MANY; i++) {
        ActivityModule.Ins.setData(Code.NanGuaDeng, { ...data, poollayerK: 1 + (i % 2), zMap: data.zMap.map(() => 0) });
        view.updateView(undefined);
      }
    },
  });
  return limitRow('drawing 36 jars again', draw / MANY, 1);
}
