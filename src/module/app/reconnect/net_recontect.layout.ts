import { button, characterModel, frame, hidden, label, layout, node, screen, sprite, title } from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';

export default layout(
  'resources/prefabs/view/net/net_recontect',
  screen([
    node('tipNode', {}, [
      frame('tip_bg', 'panel/leather', { size: [380, 230] }),
      characterModel('tipSpine', 'corgi_rookie', { at: [0, -40], scale: 0.26, action: ROLE_ACTION.PB }),
      label('lb', '····', { at: [0, -78], style: { size: 24, color: 0xfff6dc } }),
    ]),
    hidden(
      node('dialogNode', {}, [
        frame('window', 'window/teal', { size: [648, 432] }, [
          title('提示', [0, 209]),
          label('lb_dialog', '', { at: [0, 46], size: [520, 180], style: { size: 28, lineHeight: 42 } }),
          button('btn_confirm', '确认', { at: [0, -118] }),
        ]),
        sprite('pup', 'pup/cable', { at: [0, -279] }),
      ]),
    ),
  ]),
);
