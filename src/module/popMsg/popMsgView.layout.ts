import { everywhere, frame, ink, label, pinned, richText, sprite } from '#component/kit/basics';
import { layout, node, part, type Tree } from '#engine/layout/kit';

/** The screen with the pattern of a message: a dark plate; "获得" and a picture stand before what was got. */
export function toasts(): Tree {
  const plate = frame('ScaleRoot', 'panel/leather', { size: [400, 64] }, [
    label('lb_gain', '获得', { style: { size: 26, color: ink.lightSoft } }),
    sprite('icon', '', { size: [44, 44] }),
    richText('rt_text', 0, {
      anchor: [0.5, 0.5],
      style: { color: ink.light, fontSize: 26, horizontalAlign: 'center' },
    }),
  ]);
  plate.parts!.push(
    part('Arrangement', {
      type: 'horizontal',
      resizeMode: 'container',
      align: 'center',
      spacingX: 10,
      paddingLeft: 36,
      paddingRight: 36,
    }),
  );
  return pinned(node('root', { size: [720, 1280] }, [node('MsgRoot', { active: false }, [plate])]), everywhere);
}

export default layout('resources/prefabs/view/popMsgView', toasts());
