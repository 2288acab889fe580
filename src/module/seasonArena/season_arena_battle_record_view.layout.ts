import {
  fighterAvatar,
  frame,
  iconButton,
  label,
  layout,
  listSheet,
  type NodeSpec,
  renderedBy,
  richText,
  sprite,
  window,
} from '#component/kit';

const fighterNodes = (suffix: 'l' | 'r', direction: -1 | 1): NodeSpec[] => [
  fighterAvatar(`playerHead_node_${suffix}`, 'detail_Btn', { at: [direction * 232, 0], scale: 0.86 }),
  label(`name_lb_${suffix}`, '', { at: [direction * 110, 24], size: [140, 36], style: { size: 24, color: 0xfff6dc } }),
  richText(`integral_lb_${suffix}`, 0, { at: [direction * 102, -22], style: { fontSize: 20 } }),
  sprite(`succ_flag_icon_${suffix}`, 'season_arena/ui/won', { at: [direction * 232, 50] }),
];

const record = frame('record', 'season_arena/ui/record', { size: [568, 126] }, [
  ...fighterNodes('l', -1),
  ...fighterNodes('r', 1),
  iconButton('detail_Btn', 'season_arena/ui/watch', { at: [0, 24] }),
]);

export default layout(
  'season_arena/prefabs/view/season_arena_battle_record_view',
  window({ title: '战斗记录', size: [660, 980], color: 'navy', tallRows: ['records', 136] }, [
    listSheet('records', {
      at: [0, -20],
      size: [596, 856],
      gap: 10,
      item: renderedBy(record, 'SeasonArenaBattleRecordItem', { detail_Btn: 'watch' }),
      empty: '还没有战斗记录',
    }),
  ]),
);
