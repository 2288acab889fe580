import { column, layout, node, paragraph, screen, scroller, sprite, tapLayer } from '#component/kit';

const width = 540;

export default layout(
  'resources/prefabs/view/common/commonRuleHelperView',
  screen([
    tapLayer('touchNode'),
    // Its point is the button that it tells of.
    node('bubble', {}, [
      column('content_node', { ground: 'bubble/body', padding: [0, 22], size: [width + 60, 200] }, [
        // However high it gets, the text hangs from its upper edge.
        scroller(
          'ScrollListView',
          { size: [width, 100], anchor: [0.5, 1] },
          paragraph('rt_item', width, { anchor: [0.5, 1] }),
        ),
      ]),
      sprite('jiantou', 'bubble/tail'),
    ]),
  ]),
);
