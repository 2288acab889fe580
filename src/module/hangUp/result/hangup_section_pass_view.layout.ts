import { effect, frame, ink, label, layout, node, part, screen, withParts } from '#component/kit';

const stamp = 'ui_tongguanla_1_01';

export default layout(
  'hangup/prefabs/view/hangup_section_pass_view',
  screen([
    node('content_gp', { at: [0, -516] }, [
      withParts(
        frame('plate', 'pill/red', { at: [55, 0], size: [450, 76] }, [
          label('lb_tip', '', { at: [-71, 3], size: [276, 50], style: { size: 31, color: ink.number, outline: 4 } }),
        ]),
        part('PopUp', { delay: 0 }),
      ),
      effect('model', stamp, { at: [238, 8] }, { defaultAnimation: stamp, loop: false }),
    ]),
  ]),
);
