import { frame, label, layout, listSheet, renderedBy, TEXT_COLORS, window } from '#component/kit';

const memberRow = renderedBy(
  frame('member', 'panel/card', { size: [536, 76] }, [
    label('name_23', '', { at: [-244, 3], align: 'left', size: [300, 40], style: { size: 27 } }),
    label('num_23', '', {
      at: [244, 3],
      align: 'right',
      size: [170, 40],
      style: { size: 28, color: TEXT_COLORS.stress },
    }),
  ]),
  'ActView23GuildRankComp',
);

export default layout(
  'activity/prefabs/views/ActView23GuildRankView',
  window({ title: '成员贡献', size: [640, 860], fitToRows: 'list' }, [
    listSheet('list', { at: [0, -14], size: [576, 750], gap: 8, item: memberRow, empty: '暂无贡献' }),
  ]),
);
