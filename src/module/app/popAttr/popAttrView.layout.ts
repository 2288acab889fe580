import { frame, hidden, label, layout, node, screen, sprite, TEXT_COLORS } from '#component/kit';

const TEXT_STYLE = { size: 28, outline: 3.5, horizontalAlign: 'left' } as const;

export default layout(
  'resources/prefabs/view/popAttrView',
  screen([
    hidden(
      node('MsgRoot', {}, [
        frame('ScaleRoot', 'pill/cocoa', { size: [340, 52] }, [
          sprite('icon', '', { at: [-130, 1], size: [44, 44] }),
          label('lb_name', '', { at: [-22, 0], size: [150, 44], style: { ...TEXT_STYLE, color: TEXT_COLORS.light } }),
          label('lb_value', '', { at: [108, 0], size: [110, 44], style: { ...TEXT_STYLE, color: 0xc8ff7a } }),
        ]),
      ]),
    ),
  ]),
);
