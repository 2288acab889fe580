/*
 * Builds the moon festival page, with seven nights in an arc above a tray for the rewards and the
 * claim button. The week node is bound to ActView68Component, which gets the list and the button
 * as fields but finds the nights and their children by name. The names gp_1 to gp_7 are therefore
 * fixed.
 */
import {
  bindComponent,
  commonButton,
  component,
  frame,
  greyable,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  redDot,
  rewardList,
  sprite,
} from '#component/kit';
import { remainingTimeRow } from '../common/list/rowElements';

const ui = (name: string): string => `activity/ui/68/${name}`;

/** A night of the week. The seven nights form an arc, like the path of the moon. */
const night = (i: number): NodeSpec =>
  node(
    `gp_${i + 1}`,
    {
      at: [97 * (i - 3), 96 + 62 * Math.sin((Math.PI * i) / 6)],
      size: [94, 190],
      components: [component('GameButton')],
    },
    [
      hidden(sprite('img_chose', ui('glow'), { scale: 0.62, at: [0, 10] })),
      label('lb_day', '', { at: [0, 74], style: { size: 22, color: 0xffffff, outline: 3.4 } }),
      sprite('moon', ui(`moon${i + 1}`), { at: [0, 10], scale: 0.92 }),
      sprite('img_icon', '', { at: [0, -52], size: [48, 48] }),
      label('lb_name', '', { at: [0, -88], size: [92, 28], style: { size: 20, color: 0xfff2a6 } }),
      hidden(sprite('img_got', 'toggle/check_on', { at: [24, -38] })),
      redDot('img_notice', { at: [36, 44] }),
    ],
  );

/**
 * The arc puts the first night at (-291, 96), the fourth at (0, 158) and the seventh at (291, 96).
 * In the tray, the rewards start at -296 and have room for 366, up to x 70; the button begins at
 * 186 - 110 = 76.
 */
const week = bindComponent(
  node('week', { size: [700, 816] }, [
    ...[0, 1, 2, 3, 4, 5, 6].map(night),
    frame('tray', 'panel/card', { at: [0, -320], size: [640, 136] }, [
      rewardList('gp_rewards', { at: [-296, 3], anchor: [0, 0.5], cellScale: 0.92, room: 366 }),
      greyable(commonButton('btn_ope', '领取', { at: [186, 3], size: [220, 88] })),
    ]),
  ]),
  'ActView68Component',
  { gp_rewards: 'ListView', btn_ope: 'CommonButtonComponent' },
);

/**
 * The week comes after the feeder, so its nights and tray lie in front of him.
 */
export default layout(
  'activity/prefabs/views/ActView68',
  node('root', { size: [720, 830] }, [
    pinned(
      node('stage', { size: [720, 830] }, [
        sprite('night', ui('night')),
        sprite('img_title', '', { at: [-130, 348], scale: 0.86 }),
        remainingTimeRow([160, 340]),
        sprite('feeder', ui('feeder'), { at: [-180, -90], scale: 0.86 }),
        week,
      ]),
      { top: 0 },
    ),
  ]),
);
