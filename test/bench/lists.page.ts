/*
 * Scrolls through a list of 10,000 entries, and measures the time of a frame including drawing and
 * the number of list items that exist at once. The rows compute their content from a plain number,
 * and one white frame serves for all pictures, so no image files are needed. The renderer is
 * created here and connected through `engine.draw`, which is cleared again at the end.
 */
import { Container, Texture, WebGLRenderer } from 'pixi.js';
import '#component/registerComponents';
import { button, frame, label, scrollerList, sprite } from '#component/kit';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { component, node } from '#engine/layout/kit';
import { Prefab } from '#engine/layout/Prefab';
import { limitRow, medianTimes } from './measure';

const ENTRY_COUNT = 10_000;
/** Scrolling speed in design pixels per frame: as fast as a finger can flick. */
const SCROLL_SPEED = 60;

/**
 * Adds `BenchRow` to the component types that the layout functions know, for use in `rowSpec`.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BenchRow: BenchRow;
  }
}

/**
 * Each method has the name of a node in `rowSpec` and returns properties for it, so the names must
 * match. Entry 20, for example, shows 158,380 % 100,000 = 58,380 in `lb_text` and hides `mark`,
 * because 20 isn't divisible by 3.
 */
@RefClass
class BenchRow extends ListItemRenderComponent<number> {
  lb_name() {
    return { string: `第${this.data}名` };
  }
  lb_text() {
    return { string: `战力 ${(this.data * 7919) % 100000}` };
  }
  mark() {
    return { active: this.data % 3 === 0 };
  }
}

const rowSpec = node('row', { size: [560, 108], components: [component('BenchRow')] }, [
  frame('card', 'panel/card', { size: [560, 114] }),
  sprite('icon', 'shuzhi/bone', { at: [-228, 0] }),
  sprite('mark', 'shuzhi/bone', { at: [-190, 38] }),
  label('lb_name', '', { at: [-172, 24], anchor: [0, 0.5], style: { size: 26 } }),
  label('lb_text', '', { at: [-172, -16], anchor: [0, 0.5], style: { size: 22 } }),
  button('btn', '领取', { at: [209, -18], size: [114, 50] }),
]);

export default async function measureLists() {
  const renderer = new WebGLRenderer();
  // The canvas is so small that filling its pixels in software takes almost no time.
  await renderer.init({ width: 36, height: 64, manageImports: false });
  const stage = new Container();
  stage.addChild(engine.root.view);
  engine.draw = () => renderer.render({ container: stage });

  const listSpec = scrollerList('list', { size: [560, 900], gap: 14, item: rowSpec });
  const whiteFrame = new SpriteFrame(Texture.WHITE.source, { x: 0, y: 0, width: 1, height: 1 });
  const root = new Prefab(listSpec, () => whiteFrame).instantiate();
  engine.root.addChild(root);
  const list = root.getComponent(ScrollerListComponent)!;
  list.dataProvider = Array.from({ length: ENTRY_COUNT }, (_, i) => i);
  for (let i = 0; i < 10; i++) engine.step(1 / 60);

  let offset = 0;
  const scroll = () => {
    // Starts over at the top before the list ends: 10,000 entries of 108 pixels with gaps of 14
    // are about 1,220,000 pixels high.
    offset = (offset + SCROLL_SPEED) % 1_000_000;
    list.scrollerView!.scrollToOffset(0, offset);
    engine.step(1 / 60);
  };
  // Draws every letter once before measuring. Later, the letters are in the cache.
  for (let i = 0; i < 300; i++) scroll();
  // One timed run scrolls ten times, so the result is divided by 10 below.
  const { frames } = medianTimes({
    frames: () => {
      for (let i = 0; i < 10; i++) scroll();
    },
  });
  // Has to be counted before the list is destroyed.
  const items = [...list.shownItems].length;
  root.destroy();
  engine.step(0);
  engine.draw = null;
  return [
    limitRow(`a frame of scrolling through ${ENTRY_COUNT.toLocaleString('en')} entries`, frames / 10, 2),
    limitRow('list items that exist at the same time', items, 10, 'items'),
  ];
}
