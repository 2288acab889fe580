import { effect, label, layout, node, screen, sprite } from '#component/kit';
import { uiPath } from './warMapElements';

/** Start banner, drawn as a pillow in neutral colours. */
export default layout(
  'guild_war/prefabs/view/guild_war_battle_start_view',
  screen([
    node('root_node', { at: [0, 40] }, [
      effect('eff_node_02', 'ui_bisaikaishi_02', {}, { defaultAnimation: '' }),
      effect('eff_node_01', 'ui_bisaikaishi_01', {}, { defaultAnimation: '' }),
      sprite('banner', uiPath('banner')),
      label('name', '冠军联赛', { at: [0, 44], style: { size: 38, color: 0x3a56a0 } }),
      label('round_lb', '', {
        at: [0, -24],
        style: { size: 72, color: 0xfff6d8, outline: 8, outlineColor: 0x8e1b12 },
      }),
    ]),
  ]),
);
