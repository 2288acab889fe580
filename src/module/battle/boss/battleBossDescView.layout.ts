/*
 * Builds the scene in which BattleBossDescView introduces a boss. The view finds its parts by node
 * name, so the names here have to match those in its code. The name and the description are empty
 * until the view fills them in.
 */
import { component, effect, frame, label, layout, node, sprite } from '#component/kit';
import { bossPicture, bossScene, warningAnimation } from './bossScene';

const OUTLINE_STYLE = { outline: 7, outlineColor: 0x2a0f3c };

/**
 * The view moves and squashes `model` but mirrors and scales its parent `boss`, so neither change
 * overwrites the other. `bg_img` and `bottom_img` stand where the slide-in ends, at x 0 and -125.
 * `desc_gp` has no offset, because the view resets it to 0, 0 after shaking.
 */
export default layout(
  'battle/prefabs/view/battle_boss_desc_view',
  bossScene([
    node('bg_img', { at: [0, -11] }, [
      sprite('sky', bossPicture('sky')),
      // Stretched horizontally, so that the light reaches the sides of the screen without getting taller.
      effect('light', 'ui_bosslaixi_2_01', { at: [40, 51], scale: [1.5, 1] }),
      sprite('ground', bossPicture('ground')),
    ]),
    node('boss', { at: [56, -130] }, [node('model', { components: [component('RoleSpine')] })]),
    node('desc_gp', {}, [
      effect('pack', 'ui_bosslaixi_2_03', { at: [0, -296] }),
      sprite('bottom_img', bossPicture('plate'), { at: [-125, -436] }),
      node('name_gp', { at: [0, -436] }, [
        label('lb_boss_name', '', {
          at: [-320, 34],
          align: 'left',
          size: [460, 88],
          style: { ...OUTLINE_STYLE, size: 68, color: 0xffe98a },
        }),
        sprite('hero_name_img', bossPicture('seal'), { at: [214, 42] }),
        frame('trait', 'pill/gold', { at: [-288, -38], size: [76, 48] }, [
          label('lb_trait', '特性', { at: [0, 2], style: { size: 26, color: 0x5a2a0c } }),
        ]),
        label('lb_boss_desc', '', {
          at: [-240, -36],
          align: 'left',
          size: [470, 68],
          style: { size: 25, lineHeight: 31, color: 0xfff6dc },
        }),
      ]),
    ]),
    warningAnimation('alarm', 'ui_bosslaixi_2_02'),
  ]),
);
