import { button, frame, label, layout, type NodeSpec, TEXT_COLORS, window } from '#component/kit';

const contactRow = (index: number, name: string, copyButton: string): NodeSpec =>
  frame(`row${index}`, 'panel/card', { at: [0, 84 - index * 132], size: [572, 116] }, [
    label(`lb_name${index}`, name, { at: [-258, 26], align: 'left', size: [260, 40], style: { size: 28 } }),
    label(`lb_info${index}`, '', {
      at: [-258, -18],
      align: 'left',
      size: [260, 36],
      style: { color: TEXT_COLORS.stress },
    }),
    button(copyButton, '复制', { at: [146, 2], size: [246, 58], skin: 'green' }),
  ]);

export default layout(
  'player/prefabs/KefuPanel',
  window({ title: '联系客服', size: [648, 440] }, [
    contactRow(0, '客服电话', 'btn_copy'),
    contactRow(1, '客服QQ', 'btn_copy2'),
  ]),
);
