import { hangingTabs, iconButton, label, layout, node, part, pinned, type Tree, window } from '#component/kit';

const token = (name: string, picture: string, x: number, caption: string): Tree => ({
  ...iconButton(name, `magical/ui/${picture}`, { at: [x, 432] }),
  children: [label(`lb_${name}`, caption, { at: [0, -39], style: { size: 22, color: 0xfff8e2, outline: 3.8 } })],
});

/** The pages fill the whole window, each with the stage in its upper part. It stands on its tabs, however high the screen is. */
const panel = window({ title: '培养', size: [680, 1060] }, [
  node('pages', { size: [680, 1060], parts: [part('ViewStackComponent')] }),
  token('btn_reset', 'reset', -268, '重置'),
  token('btn_help', 'help', 268, '说明'),
]);

export default layout('magical/prefabs/magicalTrainView', {
  ...panel,
  children: [...panel.children!.map((box) => pinned(box, { bottom: 116 })), hangingTabs('tabs', 216)],
});
