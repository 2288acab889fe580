/*
 * Builds the sign-in window in which the days pass as parcels on a belt. A horizontal list repeats
 * the parcel for each day, and each parcel holds its own small reward list, state text and lock.
 * The tasks hang below the belt. The node names link the layout to the code that fills it, so they
 * have to change together.
 */
import {
  component,
  hidden,
  iconButton,
  label,
  layout,
  node,
  redDot,
  renderedBy,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tag,
  window,
  withComponents,
} from '#component/kit';
import { remainingTimeRow } from '../common/list/rowElements';
import { dayRewardList, taskList } from './festivalElements';

const ui = (name: string): string => `activity/ui/10336/${name}`;

/**
 * Both widths also go into the padding of the list: (632 - 204) / 2 = 214 on each side, which
 * centers a parcel at either end of the scroll range.
 */
const [BELT_WIDTH, PARCEL_WIDTH] = [632, 204];

/**
 * The red dot is active inside the hidden canProxy node, so switching canProxy alone shows or
 * hides it. The lock starts hidden as well.
 */
const parcel = renderedBy(
  node('parcel_day', { size: [PARCEL_WIDTH, 250], components: [component('GameButton')] }, [
    sprite('parcel', ui('parcel'), { at: [0, -28] }),
    label('daynum', '', { at: [0, 98], style: { size: 27, color: 0xffffff, outline: 4.4 } }),
    label('day_lb', '', { at: [0, 38], style: { size: 21, color: TEXT_COLORS.text } }),
    dayRewardList('rewardList', 66, { at: [0, -50] }),
    label('otherState', '', { at: [0, -98], style: { size: 23, color: TEXT_COLORS.light, outline: 4 } }),
    hidden(sprite('blockNode', 'shuzhi/lock', { at: [62, -8], size: [44, 44] })),
    hidden(node('canProxy', {}, [{ ...redDot('redpoint', { at: [76, 52] }), active: true }])),
  ]),
  'ActView10336RewardItemComp',
);

/**
 * The task list is anchored at its top edge, so it grows downwards from -154 and never up into its
 * heading at -124.
 */
export default layout(
  'activity/prefabs/views/ActView10336',
  window({ title: '双11签到', titleName: 'lb_title', size: [690, 856] }, [
    sprite('img_viewBg', ui('hall'), { at: [0, 200] }),
    sprite('rider', ui('rider'), { at: [196, 276], scale: 0.7 }),
    remainingTimeRow([-62, 290]),
    iconButton('btn_help', 'btn/help', { at: [-272, 342], scale: 0.8 }),
    tag('take', '点击下方领取', { at: [-120, 226], size: [220, 44] }),
    sprite('belt', ui('belt'), { at: [0, -50], size: [636, 70] }, { type: 'tiled' }),
    withComponents(
      scrollerList('day_list', {
        at: [0, 70],
        size: [BELT_WIDTH, 290],
        type: 'horizontal',
        // Lets the first and the last parcel reach the middle.
        padding: [(BELT_WIDTH - PARCEL_WIDTH) / 2, 0],
        item: parcel,
        props: { needPlayAnimation: false },
      }),
      component('SLCHelperScale', { maxScale: 1.12 }),
    ),
    label('lb_tasks', '', { at: [0, -124], style: { size: 29 } }),
    taskList(620, { at: [0, -154], anchor: [0.5, 1] }),
  ]),
);
