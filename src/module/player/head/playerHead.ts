import { common, label, type Spot, sprite } from '#component/kit/basics';
import { node, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';

type Options = Omit<Spot, 'size'> & { props?: Props<Parts['PlayerHeadDataComponent']> };

const bindings = ['img_avatar:avatar', 'img_frame:imgFrame', 'img_level:levelGround', 'lb_level:level'];

/** A player's head, 98 wide and high. */
export const playerHead = (name: string, { props, ...spot }: Options = {}): Tree => {
  const head = part('PlayerHeadDataComponent', {
    attachData: bindings.map((value) => ({ value })),
    button: partRef('GameButton', 'btn_head'),
    ...props,
  });
  const level = label('lb_level', '', { size: [30, 26], style: { size: 18, color: 0xffffff } });
  return node(name, { ...spot, size: [98, 98], parts: [head] }, [
    node('btn_head', { size: [98, 98], parts: [part('GameButton')] }, [
      sprite('img_bg', `${common}item_frame/common_img_wppzk_0`, { size: [92, 92] }),
      sprite('img_avatar', '', { size: [80, 80] }),
      sprite('img_frame', '', { size: [98, 98] }),
      { ...sprite('img_level', `${common}bar/level_ours`, { at: [40, -38] }), children: [level] },
    ]),
  ]);
};
