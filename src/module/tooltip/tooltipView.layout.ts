import { everywhere, frame, pinned, richText } from '#component/kit/basics';
import { layout, node } from '#engine/layout/kit';

export default layout(
  'resources/prefabs/view/tooltipView',
  pinned(
    node('root', { size: [720, 1280] }, [
      node('tip', {}, [
        frame('bubble', 'bubble/speech', { size: [200, 70] }),
        richText('rt_text', 0, { anchor: [0.5, 0.5], style: { lineHeight: 32 } }),
      ]),
    ]),
    everywhere,
  ),
);
