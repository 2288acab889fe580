import { everywhere, frame, ink, label, pinned, richText } from '#component/kit/basics';
import { checkBox } from '#component/kit/forms';
import { layout, node, part } from '#engine/layout/kit';
import { buttonRow, costButton } from '../kit/buttons';
import { inColumn } from '../kit/column';
import { joyBackdrop, joyTitle } from '../kit/joy';
import { resourceBar } from '../kit/resources';
import { rewardGrid } from '../kit/rewards';

const light = { color: 0xe6f3ff, outline: 3, outlineColor: 0x0d1f4c } as const;

const band = frame('band', 'scrim/band', { size: [720, 404] }, [
  node('sweep_tip', { size: [640, 56] }, [
    richText('sweep_tip_lb', 620, {
      anchor: [0.5, 0.5],
      style: { color: ink.lightSoft, horizontalAlign: 'center', lineHeight: 32 },
    }),
  ]),
  rewardGrid('rewards', 380, [part('RewardGrid')]),
]);

const below = node('below', { size: [720, 360] }, [
  resourceBar('resource_bar'),
  buttonRow([
    costButton('again_btn', '', { size: [260, 100], skin: 'green' }),
    costButton('sure_btn', '确定', { size: [260, 100] }),
  ]),
  label('countdown_lb', '', { size: [400, 36], style: { ...light, size: 26 } }),
  checkBox('skip_toggle', '跳过动画', { style: light }),
  costButton('open_crystal_btn', '前往水晶塔', { size: [216, 64], skin: 'blue' }),
]);

export default layout(
  'resources/prefabs/view/entites/common_reward_view',
  pinned(
    node('root', { size: [720, 1280] }, [
      joyBackdrop(200),
      pinned(
        node('bg', { size: [720, 1280], parts: [part('GameButton', { Scale: false, PressSound: '' })] }),
        everywhere,
      ),
      joyTitle('ui_gongxihuode_1', 258),
      inColumn(
        node('column', { at: [0, 172], anchor: [0.5, 1], size: [720, 800] }, [
          inColumn(band, 0, 12),
          inColumn(below, 14),
        ]),
        32,
      ),
      pinned(
        node('touch_layer', { size: [720, 1280], parts: [part('GameButton', { Scale: false, PressSound: '' })] }),
        everywhere,
      ),
    ]),
    everywhere,
  ),
);
