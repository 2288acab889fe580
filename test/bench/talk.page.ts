import { MixedListComponent } from '#component/list/MixedListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, kept } from './pageMemory';
import { frames, openSmallStage } from './smallStage';

const LINES = 1000;

const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

/** A talk of so many lines, of which the oldest leaves as a new one comes. */
export default async function talk() {
  countTextures();
  await openSmallStage();
  const { type, makeData } = await findView('TalkPanel');
  UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
  await frames(60);
  const list = UIMgr.Ins.getView(type)!.part('lines', MixedListComponent);
  const state = () => ({ ...kept(), nodes: countNodes(engine.root) });

  const hear = async () => {
    const times: number[] = [];
    for (let i = 0; i < LINES; i++) {
      const [oldest, ...others] = list.dataProvider;
      list.dataProvider = [...others, { ...oldest }];
      times.push(...(await frames(1)));
    }
    return median(times);
  };
  await hear();
  const before = state();
  const time = await hear();
  const after = state();
  return [
    limitRow(`a new line below ${LINES} others, the whole frame`, time, 2),
    limitRow(`heap kept by ${LINES} new lines`, (after.heap - before.heap) / 1024, 200, 'KB'),
    limitRow('nodes and textures kept by them', after.nodes - before.nodes + after.textures - before.textures, 0, ''),
  ];
}
