import { hidden, ink, label, layout, node, richText, row, screen, sprite, type Tree } from '#component/kit';

/** The screen with the pattern of a message: a dark plate; "获得" and a picture stand before what was got. */
export function toasts(): Tree {
  const plate = row('ScaleRoot', { ground: 'panel/leather', gap: 10, padding: [36, 0], size: [400, 64] }, [
    label('lb_gain', '获得', { style: { size: 26, color: ink.lightSoft } }),
    sprite('icon', '', { size: [44, 44] }),
    richText('rt_text', 0, { style: { color: ink.light, fontSize: 26, horizontalAlign: 'center' } }),
  ]);
  return screen([hidden(node('MsgRoot', {}, [plate]))]);
}

export default layout('resources/prefabs/view/popMsgView', toasts());
