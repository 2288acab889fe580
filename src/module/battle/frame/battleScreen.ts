import { button, component, fillParent, frame, hidden, type NodeSpec, node, pinned, screen } from '#component/kit';
import { battleLoading } from '../loading/loadingScene';
import { battleScene } from '../scene/battleScene';

/** Between the fight and the player. */
const barrier = pinned(frame('barrier', 'menu/strip', { size: [720, 230] }), { bottom: -68, isSafe: true });

/** Nobody taps on buttons that it hides. */
const loading = pinned(
  node('loading', { size: [720, 1280], components: [component('BlockInput')] }, [battleLoading('loading_scene')]),
  fillParent,
);

/** What a `BattleFrame` is built from; kinds of fights differ in their widgets. */
export const battleScreen = (widgets: NodeSpec[]): NodeSpec =>
  screen([
    battleScene(widgets),
    barrier,
    pinned(
      node('buttons', { size: [664, 94] }, [
        button('btn_exit', '离开', { at: [-254, 0], size: [156, 74], skin: 'red' }),
        button('btn_pause', '暂停', { at: [-82, 0], size: [156, 74], skin: 'brown' }),
        button('btn_skip', '跳过', { at: [176, 0], size: [312, 94] }),
      ]),
      { bottom: 32, isSafe: true },
    ),
    hidden(loading),
  ]);
