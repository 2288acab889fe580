/*
 * Measures mini games in the browser: first the extra frame time of a full fruit basket, then what
 * repeated games leave in memory. The code advances the game through explicit engine steps of 1/60
 * second. In the memory part, one view of each game stays open while many games are played in it,
 * and usage is compared before and after.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { getSingletons } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import type { GameView } from '#module/activity/games/onDemand/frame/GameView';
import type { ActView2017 } from '#module/activity/games/onDemand/fruits/ActView2017';
import { findView } from '../gallery/views';
import { type BenchmarkRow, limitRow, medianTimes } from './measure';
import { countTextures, measureMemory, waitForLoading } from './pageMemory';
import { openSmallStage } from './smallStage';

/**
 * The fruits start in rows of four. Fruit 5, for example, gets x = 485 - 250 = 235, y = 60 + 46 =
 * 106 and 15 % 4 = 3 as its last argument.
 */
const FRUIT_COUNT = 40;
const GAME_COUNT = 50;
const FRAMES_PER_RUN = 20;
const GAME_VIEWS = ['ChessView', 'ActView2017', 'FlyMoonView'];

async function openGame(name: string): Promise<GameView> {
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, makeData());
  await waitForLoading();
  return UIMgr.Ins.getView(name) as GameView;
}

const advanceSeconds = (seconds: number): void => {
  for (let frame = 0; frame < seconds * 60; frame++) engine.step(1 / 60);
};

/**
 * Measures how much longer a frame takes if the basket is full instead of empty. It times several frames at once,
 * because the browser's clock is too coarse for a single frame.
 */
async function measureBasket(): Promise<BenchmarkRow[]> {
  const view = (await openGame('ActView2017')) as ActView2017;
  view.onStart();
  await waitForLoading();
  const runManyFrames = () => {
    for (let i = 0; i < FRAMES_PER_RUN; i++) engine.step(1 / 60);
  };
  // Baseline that both later results subtract, so it has to be taken before the basket fills.
  const emptyTime = medianTimes({ often: runManyFrames }, 11).often;
  // Fills the basket. Fruits that merge make room for the others.
  for (let i = 0; i < FRUIT_COUNT; i++)
    view.createFruitOnPos(((i * 97) % 500) - 250, 60 + 46 * Math.floor(i / 4), (i * 3) % 4);
  await waitForLoading();
  // Uses few rounds and no warm-up, because the fruits move on while they are timed. Five runs of
  // 20 frames cover 100 frames, or about 1.7 seconds of the fall.
  const fallingTime = medianTimes({ often: runManyFrames }, 5, 0).often;
  advanceSeconds(3);
  const restingTime = medianTimes({ often: runManyFrames }, 11).often;
  UIMgr.Ins.close('ActView2017');
  return [
    limitRow(`a frame with ${FRUIT_COUNT} falling fruits`, (fallingTime - emptyTime) / FRAMES_PER_RUN, 1),
    limitRow('a frame with the same fruits at rest', (restingTime - emptyTime) / FRAMES_PER_RUN, 1),
  ];
}

/**
 * Counts the node itself as well, because the sum starts at 1: a node with two childless children
 * gives 3.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

/**
 * Singletons without a numeric `listenerCount` add 0, because `|| 0` replaces the `NaN`.
 */
const measureUsage = () => ({
  ...measureMemory(),
  nodes: countNodes(engine.root),
  listeners: [...getSingletons()].reduce(
    (sum, singleton) => sum + (Number(Reflect.get(singleton, 'listenerCount')) || 0),
    0,
  ),
});

/**
 * The cast bypasses the type checker, so a change to the parameters of `end` would not be reported
 * here.
 */
const endGame = (view: GameView): void =>
  (view as unknown as { end(points: number, result: object, seconds: number): void }).end(0, {}, 0);

/** Starts a game, plays for a second, ends it and shows the result. */
async function playOnce(view: GameView): Promise<void> {
  view.onStart();
  advanceSeconds(1);
  endGame(view);
  advanceSeconds(0.5);
  await waitForLoading();
  advanceSeconds(3);
  UIMgr.Ins.close('ActView337EndView');
  advanceSeconds(0.5);
}

export default async function measureMiniGames(): Promise<BenchmarkRow[]> {
  await openSmallStage();
  countTextures();
  const rows = await measureBasket();
  for (const name of GAME_VIEWS) {
    const view = await openGame(name);
    // These games are not measured. What a game creates once and then keeps is thus already part
    // of the first snapshot.
    for (let i = 0; i < 5; i++) await playOnce(view);
    const before = measureUsage();
    for (let i = 0; i < GAME_COUNT; i++) await playOnce(view);
    const after = measureUsage();
    UIMgr.Ins.close(name);
    const growthOf = (key: keyof typeof before) => after[key] - before[key];
    rows.push(
      limitRow(`Heap after ${GAME_COUNT} games of ${name}`, growthOf('heap') / 2 ** 20, 1, 'MB more'),
      limitRow(
        'Nodes, textures and listeners',
        growthOf('nodes') + growthOf('textures') + growthOf('listeners'),
        0,
        'more',
      ),
    );
  }
  return rows;
}
