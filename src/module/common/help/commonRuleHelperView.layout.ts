import { everywhere, frame, label, pinned, sprite } from '#component/kit/basics';
import { layout, node, nodeRef, part } from '#engine/layout/kit';
import { inColumn } from '../kit/column';

const width = 540;

export default layout(
  'resources/prefabs/view/common/commonRuleHelperView',
  pinned(
    node('root', { size: [720, 1280] }, [
      pinned(
        node('touchNode', { size: [720, 1280], parts: [part('GameButton', { Scale: false, PressSound: '' })] }),
        everywhere,
      ),
      inColumn(
        frame('content_node', 'bubble/body', { size: [width + 60, 200] }, [
          node(
            'ScrollListView',
            { size: [width, 100], parts: [part('ScrollView', { vertical: true, content: nodeRef('rt_item') })] },
            [
              label('rt_item', '', {
                size: [width, 100],
                anchor: [0.5, 1],
                style: { overflow: 'resize-height', horizontalAlign: 'left', lineHeight: 36 },
              }),
            ],
          ),
        ]),
        0,
        22,
      ),
      sprite('jiantou', 'resources/ui/common/bubble/tail'),
    ]),
    everywhere,
  ),
);
