import {
  bindComponent,
  column,
  frame,
  label,
  layout,
  list,
  node,
  paragraph,
  scroller,
  sheet,
  sprite,
  window,
} from '#component/kit';

const WIDTH = 548;

const item = column('announcement_item', { size: [WIDTH, 60] }, [
  node('gp_title', { size: [WIDTH, 52] }, [
    frame('index_bg', 'pill/red', { at: [28 - WIDTH / 2, 0], size: [48, 46] }, [
      label('lb_index', '', { at: [0, 2], size: [36, 36], style: { size: 26, color: 0xffffff, outline: 3 } }),
    ]),
    label('lb_title', '', { at: [64 - WIDTH / 2, 0], align: 'left', size: [WIDTH - 72, 44], style: { size: 30 } }),
  ]),
  // The size is reserved while the picture loads, so that the text below doesn't move.
  sprite('img_title', '', { size: [400, 100] }, { sizeMode: 'raw' }),
  paragraph('lb_content', WIDTH - 16, { style: { size: 25, lineHeight: 38 } }),
]);

const items = list('list_content', {
  at: [0, 395],
  anchor: [0.5, 1],
  size: [WIDTH, 790],
  type: 'vertical',
  gap: 12,
  item: bindComponent(item, 'AnnouncementPanelItem', {
    gp_title: 'Node',
    lb_index: 'Label',
    lb_title: 'Label',
    img_title: 'GameSprite',
    lb_content: 'Label',
  }),
});

export default layout(
  'resources/prefabs/view/announcement/announcementPanel',
  window({ title: '公告', size: [660, 960] }, [
    sheet({ at: [0, -10], size: [588, 820], background: 'biscuit' }, [
      scroller('scroll', { size: [WIDTH, 790] }, items),
    ]),
  ]),
);
