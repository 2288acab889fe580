/*
 * Builds a window with the flag preview on top, a tabbed sheet below it and a confirm button at
 * the bottom. The caller supplies the contents of the condition page and the button. A single page
 * serves both parts of the flag, and it starts hidden.
 */
import {
  frame,
  hidden,
  label,
  type NodeSpec,
  node,
  renderedBy,
  scrollerList,
  sheet,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  window,
} from '#component/kit';
import { flagPreview } from './flagElements';

/**
 * With y growing upwards from the centre, yFromTop(244) is 542 - 244 = 298 and yFromTop(990) is
 * -448.
 */
const WINDOW_HEIGHT = 1084;
/** Converts a distance from the window's upper edge to a y coordinate. */
export const yFromTop = (y: number): number => WINDOW_HEIGHT / 2 - y;

const flagPartCell = renderedBy(
  frame('flag_part', 'panel/card', { size: [142, 140] }, [
    frame('select_img', 'panel/card_chosen', { size: [142, 140] }),
    sprite('cur_avatar_bg', '', { at: [0, 16], size: [80, 91] }),
    sprite('cur_avatar', '', { at: [0, 16], size: [84, 84] }),
    label('cur_guild_name', '', { at: [0, -48], size: [130, 30], style: { size: 22 } }),
    sprite('lock', 'guild/ui/sewn/lock', { at: [50, 46] }),
  ]),
  'GuildAvatarSelectItem',
  {},
  { touchEnable: true },
);

/**
 * The value starts where the caption ends, counting 22 per character, which is the font size:
 * '名称：' has 3 characters, so its value begins at -292 + 66 = -226.
 */
const captionedValue = (name: string, caption: string, [x, y]: [number, number], width: number): NodeSpec[] => [
  label(`${name}_caption`, caption, { at: [x, y], align: 'left', style: { size: 22, color: TEXT_COLORS.soft } }),
  label(name, '', {
    at: [x + 22 * caption.length, y],
    align: 'left',
    size: [width, 30],
    style: { size: 22, color: TEXT_COLORS.stress },
  }),
];

/**
 * Four cells fill a row of the grid: 4 x 142, 3 gaps of 10 and 2 x 9 padding make 616, the list's
 * full width. With a wider cell or gap, four would no longer fit.
 */
const flagPage = hidden(
  node('flag_page', { size: [632, 400] }, [
    ...captionedValue('cur_name_lb', '名称：', [-292, 166], 160),
    ...captionedValue('cur_date_lb', '使用期限：', [-40, 166], 210),
    ...captionedValue('cur_cond_lb', '激活条件：', [-292, 134], 430),
    scrollerList('flag_list', {
      at: [0, -42],
      size: [616, 304],
      type: 'grid',
      gap: [10, 8],
      padding: [9, 4],
      item: flagPartCell,
      fadesInto: 'biscuit',
    }),
  ]),
);

/** Window with one tab for the join requirements and two for the parts of the flag. */
export const flagTabsWindow = (title: string, joinRequirements: NodeSpec[], confirmButton: NodeSpec): NodeSpec =>
  window({ title, size: [680, WINDOW_HEIGHT], color: 'leather' }, [
    flagPreview([0, yFromTop(244)]),
    sheet({ at: [0, yFromTop(720)], size: [632, 404], tabs: tabBar('route_tab_bar', { tab: tab(200) }) }, [
      node('condition_page', { size: [632, 400] }, joinRequirements),
      flagPage,
    ]),
    { ...confirmButton, at: [0, yFromTop(990)] },
  ]);
