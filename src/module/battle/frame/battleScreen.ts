import { button, component, FILL_PARENT, frame, hidden, type NodeSpec, node, pinned, screen } from '#component/kit';
import { battleLoadingScene } from '../loading/loadingScene';
import { battleScene } from '../scene/battleScene';

/** Barrier between the field and the buttons. */
const barrier = pinned(frame('barrier', 'menu/strip', { size: [720, 230] }), { bottom: -68, isInSafeArea: true });

/** Blocks taps on the buttons that it covers. */
const loading = pinned(
  node('loading', { size: [720, 1280], components: [component('BlockInput')] }, [battleLoadingScene('loading_scene')]),
  FILL_PARENT,
);

/** Layout of a `BattleFrame`. `widgets` differ by type of fight. */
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
      { bottom: 32, isInSafeArea: true },
    ),
    hidden(loading),
  ]);
