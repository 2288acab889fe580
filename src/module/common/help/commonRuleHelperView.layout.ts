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

const TEXT_WIDTH = 540;

/** Scholar who reads the rules aloud, and falls asleep over them. */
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
    // The bubble's origin is the position of the help button.
    node('bubble', {}, [
      column('content_node', { background: 'bubble/body', padding: [0, 22], size: [TEXT_WIDTH + 60, 200] }, [
        // The text is anchored at the top, so that it starts there whatever its height is.
        scroller(
          'ScrollListView',
          { size: [TEXT_WIDTH, 100], anchor: [0.5, 1] },
          paragraph('rt_item', TEXT_WIDTH, { anchor: [0.5, 1] }),
        ),
      ]),
      sprite('jiantou', 'bubble/tail'),
      scholar,
    ]),
  ]),
);
