import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { singletons } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import type { GameView } from '#module/activity/games/onDemand/frame/GameView';
import type { ActView2017 } from '#module/activity/games/onDemand/fruits/ActView2017';
import { findView } from '../gallery/views';
import { limitRow, medians, type Row } from './measure';
import { countTextures, kept, load } from './pageMemory';
import { openSmallStage } from './smallStage';

const FRUITS = 40;
const GAMES = 50;
const MANY = 20;
const VIEWS = ['ChessView', 'ActView2017', 'FlyMoonView'];

async function open(name: string): Promise<GameView> {
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, makeData());
  await load();
  return UIMgr.Ins.getView(name) as GameView;
}

const pass = (seconds: number): void => {
  for (let frame = 0; frame < seconds * 60; frame++) engine.step(1 / 60);
};

/**
 * Measures how much longer a frame with a full basket takes than one with an empty basket. Times several frames at
 * once, because the browser's clock is too coarse for one.
 */
async function fillBasket(): Promise<Row[]> {
  const view = (await open('ActView2017')) as ActView2017;
  view.onStart();
  await load();
  const often = () => {
    for (let i = 0; i < MANY; i++) engine.step(1 / 60);
  };
  const empty = medians({ often }, 11).often;
  // Fruits that merge make room for others.
  for (let i = 0; i < FRUITS; i++)
    view.createFruitOnPos(((i * 97) % 500) - 250, 60 + 46 * Math.floor(i / 4), (i * 3) % 4);
  await load();
  const falling = medians({ often }, 5, 0).often;
  pass(3);
  const resting = medians({ often }, 11).often;
  UIMgr.Ins.close('ActView2017');
  return [
    limitRow(`a frame with ${FRUITS} falling fruits`, (falling - empty) / MANY, 1),
    limitRow('a frame with the same fruits at rest', (resting - empty) / MANY, 1),
  ];
}

const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

const held = () => ({
  ...kept(),
  nodes: countNodes(engine.root),
  listeners: [...singletons()].reduce((sum, one) => sum + (Number(Reflect.get(one, 'listenerCount')) || 0), 0),
});

const giveUp = (view: GameView): void =>
  (view as unknown as { end(points: number, result: object, seconds: number): void }).end(0, {}, 0);

/** Starts a game, plays for a second, ends it and looks at the result. */
async function playOnce(view: GameView): Promise<void> {
  view.onStart();
  pass(1);
  giveUp(view);
  pass(0.5);
  await load();
  pass(3);
  UIMgr.Ins.close('ActView337EndView');
  pass(0.5);
}

export default async function games(): Promise<Row[]> {
  await openSmallStage();
  countTextures();
  const rows = await fillBasket();
  for (const name of VIEWS) {
    const view = await open(name);
    for (let i = 0; i < 5; i++) await playOnce(view);
    const before = held();
    for (let i = 0; i < GAMES; i++) await playOnce(view);
    const after = held();
    UIMgr.Ins.close(name);
    const more = (what: keyof typeof before) => after[what] - before[what];
    rows.push(
      limitRow(`Heap after ${GAMES} games of ${name}`, more('heap') / 2 ** 20, 1, 'MB more'),
      limitRow('Nodes, textures and listeners', more('nodes') + more('textures') + more('listeners'), 0, 'more'),
    );
  }
  return rows;
}
