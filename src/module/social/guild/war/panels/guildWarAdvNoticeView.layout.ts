import {
  button,
  buttonRow,
  commonButton,
  frame,
  iconButton,
  label,
  layout,
  type NodeSpec,
  row,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

const conditionRow = (i: number): NodeSpec =>
  frame(`cond_0${i}`, 'panel/card', { at: [0, 86 - 74 * (i - 1)], size: [540, 66] }, [
    sprite(`gou_cond_0${i}`, 'btn/common_btn_gou', { at: [-238, 0], scale: 0.7 }),
    label(`achieve_cond_lb_0${i}`, '', { at: [-200, 0], align: 'left', size: [450, 40], style: { size: 25 } }),
  ]);

/** Introduction to the league, with the conditions for taking part. */
export default layout(
  'guild_war/prefabs/view/guild_war_adv_notice_view',
  window({ title: '联盟赛事', size: [660, 880], color: 'navy' }, [
    iconButton('help_btn', 'btn/help', { at: [-290, 420], scale: 0.84 }),
    label('game_start_lb', '', { at: [0, 338], size: [560, 50], style: { size: 36, color: TEXT_COLORS.stress } }),
    label('war_zone_lb', '', { at: [0, 284], size: [560, 40], style: { size: 27 } }),
    label('cond_title', '冠军联赛报名条件:', { at: [-264, 150], align: 'left', size: [400, 40], style: { size: 26 } }),
    ...[1, 2, 3].map(conditionRow),
    frame('di_01', 'panel/biscuit', { at: [0, -210], size: [540, 130] }, [
      label('phase_name_lb', '', { at: [0, 34], size: [510, 36], style: { size: 25 } }),
      label('matching_date_lb', '', { at: [0, 0], size: [510, 34], style: { size: 23, color: TEXT_COLORS.soft } }),
      row('phase_count_down', { at: [0, -36], gap: 4 }, [
        label('phase_count_down_lb_01', '阶段倒计时：', { style: { size: 24 } }),
        label('phase_count_down_lb_02', '', { style: { size: 24, color: TEXT_COLORS.stress } }),
      ]),
    ]),
    buttonRow(
      [
        button('peakedness_icon', '巅峰赛区', { size: [236, 92], skin: 'purple' }),
        commonButton('status_btn', '进入赛场', { size: [260, 92] }),
      ],
      { at: [0, -346], gap: 24 },
    ),
  ]),
);
