import { button, layout, node, pinned, screen } from '#component/kit';
import { battleScene } from '../scene/battleScene';

const small: [number, number] = [136, 58];

export default layout(
  'battle/prefabs/view/battle_view',
  screen([
    battleScene([]),
    pinned(
      node('buttons', { size: [640, 64] }, [
        button('btn_exit', '离开', { at: [-240, 0], size: small, skin: 'red' }),
        button('btn_pause', '暂停', { at: [-80, 0], size: small, skin: 'brown' }),
        button('btn_speed', '×1', { at: [80, 0], size: small, skin: 'blue' }),
        button('btn_skip', '跳过', { at: [240, 0], size: small }),
      ]),
      { bottom: 60 },
    ),
  ]),
);
