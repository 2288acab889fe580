import { frame, hidden, label, layout, row, TEXT_COLORS, window } from '#component/kit';

const PHASES = [
  ['联盟匹配阶段', '正在匹配 · · ·'],
  ['报名布阵阶段', '正在进行 · · ·'],
  ['锁阵阶段', '正在锁阵 · · ·'],
  ['战斗阶段', '正在战斗 · · ·'],
  ['下一轮匹配阶段', ''],
] as const;

/** Row of a phase. The current phase has a golden, larger frame. */
const phaseRow = ([title, currentText]: (typeof PHASES)[number], i: number) =>
  frame(`row_0${i + 1}`, 'panel/card', { at: [0, 226 - 108 * i], size: [560, 90] }, [
    hidden(
      frame(`doing_lb_0${i + 1}`, 'guild_war/ui/ui_atlas/score', { size: [584, 122] }, [
        label('doing', currentText, {
          at: [-252, -28],
          align: 'left',
          size: [230, 32],
          style: { size: 23, color: 0x6e2d06 },
        }),
      ]),
    ),
    label(`phase_lb_0${i + 1}`, title, { at: [-252, 4], align: 'left', size: [230, 40], style: { size: 27 } }),
    label(`date_lb_0${i + 1}`, '', { at: [252, 4], align: 'right', size: [260, 36], style: { size: 25 } }),
  ]);

/** Schedule of a round, with the current date and time. */
export default layout(
  'guild_war/prefabs/view/guild_war_schedule_view',
  window({ title: '赛程', size: [660, 760], color: 'navy', closeName: 'back_btn' }, [
    ...PHASES.map(phaseRow),
    row('clock', { at: [0, -306], gap: 16 }, [
      label('cur_date_lb', '', { style: { size: 25, color: TEXT_COLORS.soft } }),
      label('cur_time_lb', '', { style: { size: 25, color: TEXT_COLORS.soft } }),
    ]),
  ]),
);
