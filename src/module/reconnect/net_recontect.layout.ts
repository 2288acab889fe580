import { button, everywhere, frame, label, pinned } from '#component/kit/basics';
import { title } from '#component/kit/frames';
import { layout, node, part } from '#engine/layout/kit';

export default layout(
  'resources/prefabs/view/net/net_recontect',
  pinned(
    node('root', { size: [720, 1280] }, [
      node('tipNode', {}, [
        frame('tip_bg', 'panel/leather', { size: [380, 230] }),
        node('tipSpine', {
          at: [0, -40],
          scale: 0.26,
          parts: [
            part('RoleSpine', { qualityLevel: 1, source: 'model/corgi_rookie/corgi_rookie', defaultAction: 'paobu' }),
          ],
        }),
        label('lb', '····', { at: [0, -78], style: { size: 24, color: 0xfff6dc } }),
      ]),
      node('dialogNode', { active: false }, [
        frame('window', 'window/teal', { size: [648, 432] }, [
          title('提示', [0, 209]),
          label('lb_dialog', '', { at: [0, 46], size: [520, 180], style: { size: 28, lineHeight: 42 } }),
          button('btn_confirm', '确认', { at: [0, -118] }),
        ]),
      ]),
    ]),
    everywhere,
  ),
);
