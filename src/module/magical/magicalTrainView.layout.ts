/*
 * Lays out a tall window: an empty stack for the pages, two corner buttons that stay the same on
 * every page, and the tabs at the bottom.
 */
import { bottomTabs, component, iconButton, label, layout, type NodeSpec, node, tallWindow } from '#component/kit';

/**
 * The caption is a child of the button, so it keeps its place under the icon.
 */
const cornerButton = (name: string, picture: string, x: number, caption: string): NodeSpec => ({
  ...iconButton(name, `magical/ui/${picture}`, { at: [x, 432] }),
  children: [label(`lb_${name}`, caption, { at: [0, -39], style: { size: 22, color: 0xfff8e2, outline: 3.8 } })],
});

/** Pages of the window, and the buttons that all pages share. */
const content = [
  node('pages', { size: [680, 1060], components: [component('ViewStackComponent')] }),
  cornerButton('btn_reset', 'reset', -268, '重置'),
  cornerButton('btn_help', 'help', 268, '说明'),
];

export default layout(
  'magical/prefabs/magicalTrainView',
  tallWindow({ title: '培养' }, content, bottomTabs('tabs', 216)),
);
