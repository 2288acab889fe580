import { frame, hidden, label, layout, node, screen, sprite, tapLayer, withComponents } from '#component/kit';
import { component } from '#engine/layout/kit';

const ROUTES = [
  ['Top', '上路'],
  ['Mid', '中路'],
  ['Bot', '下路'],
] as const;

/** Touch area on a tower of the opponent, marked by an arrow. */
const towerArea = ([name, caption]: (typeof ROUTES)[number]) =>
  node(`select_area_${name}`, { size: [150, 200], components: [component('GameButton')] }, [
    withComponents(
      sprite(`lighting_${name}_arrow`, 'btn/arrow', { at: [0, 112], angle: -90 }),
      component('SwayAnimation', { y: 10, seconds: 0.5 }),
    ),
    frame(`words_${name}`, 'pill/cocoa', { at: [0, -78], size: [110, 44] }, [
      label(`route_${name}`, caption, { style: { size: 25, color: 0xfff6d8 } }),
    ]),
  ]);

export default layout(
  'guild_war/prefabs/view/guild_war_select_rocket_view',
  screen([
    tapLayer('shade'),
    ...ROUTES.map(towerArea),
    hidden(sprite('rocket_eff', 'guild_war/ui/rocket')),
    frame('hint', 'pill/cocoa', { at: [0, -500], size: [540, 60] }, [
      label('hint_lb', '选一路，看看对手大约有多少人', { size: [510, 44], style: { size: 25, color: 0xfff6d8 } }),
    ]),
  ]),
);
