import { frame, layout, node, richText, screen } from '#component/kit';

export default layout(
  'resources/prefabs/view/tooltipView',
  screen([
    node('tip', {}, [
      frame('bubble', 'bubble/speech', { size: [200, 70] }),
      richText('rt_text', 0, { style: { lineHeight: 32 } }),
    ]),
  ]),
);
