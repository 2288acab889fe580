import {
  bindComponent,
  column,
  componentRef,
  layout,
  node,
  nodeRef,
  paragraph,
  screen,
  scroller,
  sprite,
  tapLayer,
} from '#component/kit';

const width = 540;

/** Reads all of it out, and nods off over his own rules. */
const scholar = bindComponent(
  node('scholar', {}, [
    sprite('reader', 'scholar/reads', { anchor: [0.5, 0] }),
    sprite('page', 'scholar/page', { at: [42, 42], anchor: [0, 0] }),
  ]),
  'Scholar',
  { reader: 'GameSprite', page: 'Node' },
  { text: componentRef('ScrollView', 'ScrollListView'), body: nodeRef('content_node') },
);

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
      scholar,
    ]),
  ]),
);
