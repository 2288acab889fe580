import {
  bindComponent,
  component,
  componentRef,
  effect,
  FILL_PARENT,
  frame,
  hidden,
  label,
  list,
  type NodeSpec,
  node,
  pinned,
  rewardList,
  scroller,
  sprite,
  withComponents,
} from '#component/kit';

/** Position of the hero who presses the hose. The hero moves along with the end of the damage bar. */
export const HERO_POSITION = { x: -260, y: -252 };

export const uiPath = (name: string): string => `trial_boss/ui/${name}`;

/**
 * Layout of the presents in the hose, in pixels: width of a present, gap between two presents, and space before the
 * first one.
 */
export const PRESENT_LAYOUT = { width: 84, gap: 20, left: 62 };
/** Returns the width of the damage bar for `count` presents. The bar ends at the middle of the last present. */
export const getDamageBarWidth = (count: number): number =>
  count * PRESENT_LAYOUT.width + (count - 1) * PRESENT_LAYOUT.gap + PRESENT_LAYOUT.left - PRESENT_LAYOUT.width / 2;
const HOSE_Y = 53;

const presentCell = bindComponent(
  node('pack', { size: [PRESENT_LAYOUT.width, 230] }, [
    sprite('bulge', uiPath('bulge'), { at: [0, HOSE_Y], scale: 0.9 }),
    effect(
      'eff_01',
      'ui_Xbosstz_jiangli_01',
      { at: [0, -36] },
      { defaultAnimation: 'ui_Xbosstz_jiangli_01', loop: true },
    ),
    hidden(sprite('drips', uiPath('drips'), { at: [0, 4] })),
    sprite('present', '', { at: [0, HOSE_Y] }),
    effect('eff_02', 'ui_Xbosstz_jiangli_02', { at: [0, -36] }),
    hidden(sprite('accepted_img', uiPath('got'), { at: [28, -52] })),
    label('damage_lb', '', {
      at: [0, -93],
      size: [102, 36],
      style: { size: 25, color: 0xfffdf4, outline: 4, outlineColor: 0x1d1240 },
    }),
  ]),
  'TrailBossRewardPackItem',
  {
    damage_lb: 'Label',
    accepted_img: 'Node',
    bulge: 'Node',
    drips: 'Node',
    present: 'GameSprite',
    eff_01: 'GameSpine',
    eff_02: 'GameSpine',
  },
);

/** Damage bar inside the hose, as long as the row of presents. */
const damageBar = withComponents(
  node('damage_pro_bar', { at: [0, HOSE_Y], size: [520, 80], anchor: [0, 0.5] }, [
    frame('filling', uiPath('filling'), { size: [0, 44], anchor: [0, 0.5] }),
  ]),
  component('ProgressBar', { barSprite: componentRef('GameSprite', 'filling'), totalLength: 520 }),
  component('UnequalProgressBar', { progress: componentRef('ProgressBar', 'damage_pro_bar') }),
);

export const hoseScroller = (): NodeSpec =>
  scroller(
    'damage_pro_bar_scroll',
    { at: [40, -337], size: [600, 230], isSideways: true },
    node('damage_pro_parent', { size: [566, 230], anchor: [0, 0.5] }, [
      pinned(frame('tube', uiPath('tube'), { at: [0, HOSE_Y], size: [566, 80] }), { left: 0, right: -60 }),
      damageBar,
      pinned(sprite('ribs', uiPath('ribs'), { at: [0, HOSE_Y], size: [566, 70] }, { type: 'tiled' }), {
        left: 0,
        right: -60,
      }),
      list('reward_pack_list', {
        anchor: [0, 0.5],
        gap: PRESENT_LAYOUT.gap,
        padding: [PRESENT_LAYOUT.left, 0],
        item: presentCell,
      }),
    ]),
  );

/** Speech bubble with the contents of a present. */
export const rewardPreview = (): NodeSpec =>
  hidden(
    pinned(
      node('reward_pop_panel', { size: [720, 1280], components: [component('GameButton', { Scale: false })] }, [
        node('reward_pop', { at: [0, 0] }, [
          frame('reward_pop_ground', 'bubble/speech', { size: [360, 150] }, [
            rewardList('reward_pre_list', { at: [0, 8], cellScale: 0.8 }),
          ]),
        ]),
      ]),
      FILL_PARENT,
    ),
  );
