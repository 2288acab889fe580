/*
 * Lays out the window for choosing a server, with a narrow list of areas on the left and a wider
 * list of servers on the right. The area and server nodes are row templates that are handed to
 * these two lists. Their labels and several sprites start out empty.
 */
import { common, frame, ink, label, sprite } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { layout, node, part } from '#engine/layout/kit';

const left = { horizontalAlign: 'left' } as const;

/**
 * Both frames have the same size and position, so showing one instead of the other doesn't shift
 * the row.
 */
const area = node('area', { size: [176, 72], parts: [part('GameButton'), part('LoginAreaItem')] }, [
  frame('idle', 'panel/card', { size: [172, 68] }),
  frame('chosen', 'panel/card_chosen', { size: [172, 68] }),
  label('lb_area', '', { at: [0, 3], size: [150, 40], style: { size: 25 } }),
]);

/**
 * Left-aligned labels are anchored at their left edge, so `at` gives the point where their text
 * begins: `lb_server` starts at -188, 20 pixels inside the background, whose left edge is at -208.
 */
const server = node('server', { size: [420, 124], parts: [part('GameButton'), part('LoginServerItem')] }, [
  frame('bg', 'player/ui/xf_img_xfk2', { size: [416, 120] }),
  label('lb_server', '', { at: [-188, 28], anchor: [0, 0.5], size: [180, 40], style: { size: 28, ...left } }),
  frame('state', 'pill/cocoa', { at: [-138, -20], size: [104, 44] }, [
    sprite('img_state', '', { at: [-30, 1] }),
    label('lb_state', '', { at: [14, 1], style: { size: 22 } }),
  ]),
  sprite('img_flag', `${common}tag/recommended`, { at: [-46, -20] }),
  node('gp_role', {}, [
    sprite('img_head', '', { at: [36, 2], size: [68, 68] }),
    label('lb_role', '', { at: [76, 17], anchor: [0, 0.5], size: [122, 32], style: { size: 22, ...left } }),
    label('lb_power', '', {
      at: [76, -14],
      anchor: [0, 0.5],
      size: [122, 28],
      style: { size: 20, color: ink.soft, ...left },
    }),
  ]),
]);

/**
 * The server list spans x from -104 to 316 (106 minus and plus 210), just clear of the areas
 * frame, which ends at -108.
 */
export default layout(
  'login/prefabs/view/login/loginServersPanel',
  window({ title: '选择服务器', size: [680, 860] }, [
    frame('areas', 'panel/biscuit', { at: [-208, -12], size: [200, 730] }),
    scrollerList('list_area', { at: [-208, -12], size: [176, 700], item: area, gap: 8 }),
    scrollerList('scr_serverList', { at: [106, -12], size: [420, 730], item: server, gap: 10, empty: '暂无数据' }),
  ]),
);
