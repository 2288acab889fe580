import { button, everywhere, hidden, layout, node, part, pinned, screen } from '#component/kit';
import { battleLoading } from '../loading/loadingScene';
import { battleScene } from '../scene/battleScene';
import { versusWidgets } from '../widgets/widgetLayouts';

const small: [number, number] = [136, 58];

/** Nobody taps on buttons that it hides. */
const loading = pinned(
  node('loading', { size: [720, 1280], parts: [part('BlockInput')] }, [battleLoading('loading_scene')]),
  everywhere,
);

export default layout(
  'battle/prefabs/view/battle_view',
  screen([
    battleScene(versusWidgets()),
    pinned(
      node('buttons', { size: [640, 64] }, [
        button('btn_exit', '离开', { at: [-160, 0], size: small, skin: 'red' }),
        button('btn_pause', '暂停', { at: [0, 0], size: small, skin: 'brown' }),
        button('btn_skip', '跳过', { at: [160, 0], size: small }),
      ]),
      { bottom: 60 },
    ),
    hidden(loading),
  ]),
);
