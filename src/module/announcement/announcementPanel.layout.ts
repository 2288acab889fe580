import { frame, ink, label, sprite } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { list } from '#component/kit/lists';
import { layout, node, nodeRef, part, partRef, type Tree } from '#engine/layout/kit';

const width = 548;
const refs = {
  gp_title: nodeRef('gp_title'),
  lb_index: partRef('Label', 'lb_index'),
  lb_title: partRef('Label', 'lb_title'),
  img_title: partRef('GameSprite', 'img_title'),
  lb_content: partRef('Label', 'lb_content'),
} as const;

const item: Tree = node(
  'announcement_item',
  {
    size: [width, 60],
    parts: [
      part('Arrangement', { type: 'vertical', resizeMode: 'container', align: 'center' }),
      part('AnnouncementPanelItem', refs),
    ],
  },
  [
    node('gp_title', { size: [width, 52] }, [
      frame('index_bg', 'pill/red', { at: [28 - width / 2, 0], size: [48, 46] }, [
        label('lb_index', '', { at: [0, 2], size: [36, 36], style: { size: 26, color: 0xffffff, outline: 3 } }),
      ]),
      label('lb_title', '', {
        at: [64 - width / 2, 0],
        anchor: [0, 0.5],
        size: [width - 72, 44],
        style: { size: 30, horizontalAlign: 'left', wrap: false },
      }),
    ]),
    // Its place is kept while it loads, so that the text below stays where it is.
    sprite('img_title', '', { size: [400, 100] }, { sizeMode: 'raw' }),
    label('lb_content', '', {
      size: [width - 16, 40],
      style: { size: 25, overflow: 'resize-height', horizontalAlign: 'left', lineHeight: 38, color: ink.text },
    }),
  ],
);

export default layout(
  'resources/prefabs/view/announcement/announcementPanel',
  window({ title: '公告', size: [660, 960] }, [
    frame('paper', 'panel/biscuit', { at: [0, -10], size: [588, 820] }, [
      node(
        'scroll',
        { size: [width, 790], parts: [part('ScrollView', { vertical: true, content: nodeRef('list_content') })] },
        [
          list('list_content', {
            at: [0, 395],
            anchor: [0.5, 1],
            size: [width, 790],
            type: 'vertical',
            gap: 12,
            component: 'AnnouncementPanelItem',
            item,
          }),
        ],
      ),
    ]),
  ]),
);
