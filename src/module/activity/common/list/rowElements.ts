import {
  hidden,
  label,
  type NodeSpec,
  node,
  progressBar,
  redDot,
  renderedBy,
  rewardList,
  richText,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { priceButton } from '../../../common/offer/offerElements';

export const ui = (name: string): string => `activity/ui/${name}`;

/** Horizontal position of the button and the punched hole, to the right of the dotted line. */
const BUTTON_X = 252;

const ticketElements = [
  sprite('img_bg', ui('list/ticket')),
  rewardList('gp_rewards', { at: [-324, 3], anchor: [0, 0.5], gap: 5, cellScale: 0.87 }),
  label('lb_title', '', { at: [0, 32], align: 'left', size: [250, 40], style: { size: 28, overflow: 'shrink' } }),
  progressBar('bar', { at: [0, -12], size: [250, 32], textSize: 23 }),
  row('facts', { at: [0, -14], anchor: [0, 0.5], gap: 16 }, [
    hidden(
      row('cost', { gap: 6 }, [
        sprite('sprite_cost', '', { size: [40, 40] }),
        label('num_cost', '', { style: { size: 26, color: TEXT_COLORS.stress } }),
      ]),
    ),
    label('lb_count', '', { style: { size: 24 } }),
  ]),
  priceButton('ColorBtn', '前往', { at: [BUTTON_X, 2], size: [148, 78], skin: 'green' }),
  hidden(sprite('punch', ui('list/punch'), { at: [BUTTON_X, 0] })),
  redDot('dot', { at: [BUTTON_X + 66, 38] }),
];

/** List row drawn as a ticket. A claimed one is punched. */
export const ticketRow = (scale = 1): NodeSpec =>
  renderedBy(
    node('ticket', { size: [692 * scale, 140 * scale] }, [node('paper', { scale }, ticketElements)]),
    'ActivityDataComponent',
    { ColorBtn: 'tap' },
  );

/** Line with the remaining time of the activity. */
export const remainingTimeRow = (at: [number, number]): NodeSpec =>
  row('timeNode', { at, background: 'pill/cocoa', size: [0, 46], padding: [24, 0], align: 'none' }, [
    label('time_caption', '活动倒计时：', { style: { size: 25, color: TEXT_COLORS.lightSoft } }),
    label('lb_time', '', { style: { size: 25, color: 0xc9f78a } }),
  ]);

/** Text that shows a count, such as the number of finished rounds. */
export const countRow = (color: number = TEXT_COLORS.light): NodeSpec =>
  row('gp_exp', { size: [0, 44], gap: 8, align: 'none', opacity: 0 }, [
    richText('lb_extTip', 0, { style: { fontSize: 26, color } }),
  ]);

/** Number of list rows visible in a panel. The half row shows that the list can be scrolled. */
const MAX_VISIBLE_ROWS = 5.5;

/** Panel with a list, as high as its rows. `extraElements` are shown in a strip above the list. */
export const listPanel = (title: string, extraElements: NodeSpec[] = []): NodeSpec => {
  const listHeight = MAX_VISIBLE_ROWS * 136;
  const extraHeight = extraElements.length > 0 ? 96 : 0;
  const height = listHeight + extraHeight + 166;
  return window({ title, titleName: 'lb_title', size: [696, height], fitToRows: 'list' }, [
    remainingTimeRow([0, height / 2 - 84]),
    countRow(TEXT_COLORS.stress),
    ...extraElements.map((part) => ({ ...part, at: [part.at?.[0] ?? 0, height / 2 - 158] as [number, number] })),
    scrollerList('list', {
      at: [0, 44 + listHeight / 2 - height / 2],
      size: [652, listHeight],
      item: ticketRow(0.93),
      gap: 6,
      fadesInto: 'cream',
    }),
  ]);
};
