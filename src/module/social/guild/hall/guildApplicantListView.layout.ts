import { button, buttonRow, greyable, label, layout, listSheet, window } from '#component/kit';
import { applicantRow } from './memberRows';

export default layout(
  'guild/prefabs/view/guildApplicantListView',
  window({ title: '申请列表', size: [680, 920], color: 'leather' }, [
    label('applyNumLb', '', { at: [-286, 374], align: 'left', style: { size: 26 } }),
    listSheet('applicantListView', {
      at: [0, 8],
      size: [612, 680],
      gap: 10,
      item: applicantRow,
      empty: '还没有人申请加入',
    }),
    buttonRow(
      [
        greyable(button('delAllBtn', '删除所有', { size: [236, 84], skin: 'blue' })),
        greyable(button('quickPassBtn', '一键通过', { size: [236, 84] })),
      ],
      { at: [0, -382] },
    ),
  ]),
);
