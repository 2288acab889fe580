import {
  bindComponent,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  richText,
  row,
  screen,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

const ear = (name: string, side: -1 | 1): NodeSpec =>
  sprite(name, 'window/ear', { anchor: [0.5, 0], scale: [-0.36 * side, 0.04] });

/**
 * Screen with the template of a message: a dark plate with ears. Rewards also show "获得" and an icon before the text.
 */
export function messageScreen(): NodeSpec {
  const plate = row('plate', { background: 'panel/leather', gap: 10, padding: [36, 0], size: [400, 64] }, [
    label('lb_gain', '获得', { style: { size: 26, color: TEXT_COLORS.lightSoft } }),
    sprite('icon', '', { size: [44, 44] }),
    richText('rt_text', 0, { style: { color: TEXT_COLORS.light, fontSize: 26, horizontalAlign: 'center' } }),
  ]);
  const tail = sprite('tail', 'window/tail', { anchor: [0.08, 0.4] });
  const body = bindComponent(
    node('ScaleRoot', {}, [ear('leftEar', -1), ear('rightEar', 1), tail, plate]),
    'MessageEars',
    {
      plate: 'Node',
      leftEar: 'Node',
      rightEar: 'Node',
      tail: 'Node',
    },
  );
  return screen([hidden(node('MsgRoot', {}, [body]))]);
}

export default layout('resources/prefabs/view/popMsgView', messageScreen());
