import { frame, hidden, ink, label, layout, row, window } from '#component/kit';

const PHASES = [
  ['联盟匹配阶段', '正在匹配 · · ·'],
  ['报名布阵阶段', '正在进行 · · ·'],
  ['锁阵阶段', '正在锁阵 · · ·'],
  ['战斗阶段', '正在战斗 · · ·'],
  ['下一轮匹配阶段', ''],
] as const;

const line = ([title, doing]: (typeof PHASES)[number], i: number) =>
  frame(`row_0${i + 1}`, 'panel/card', { at: [0, 214 - 104 * i], size: [560, 94] }, [
    label(`phase_lb_0${i + 1}`, title, { at: [-252, 0], align: 'left', size: [230, 40], style: { size: 27 } }),
    label(`date_lb_0${i + 1}`, '', { at: [252, doing ? 16 : 0], align: 'right', size: [260, 36], style: { size: 25 } }),
    hidden(
      label(`doing_lb_0${i + 1}`, doing, {
        ...{ at: [252, -20], align: 'right', size: [260, 32] },
        style: { size: 22, color: ink.stress },
      }),
    ),
  ]);

/** The day of a round, and what time it is. */
export default layout(
  'guild_war/prefabs/view/guild_war_schedule_view',
  window({ title: '赛程', size: [660, 740], color: 'navy', closeName: 'back_btn' }, [
    ...PHASES.map(line),
    row('clock', { at: [0, -296], gap: 16 }, [
      label('cur_date_lb', '', { style: { size: 25, color: ink.soft } }),
      label('cur_time_lb', '', { style: { size: 25, color: ink.soft } }),
    ]),
  ]),
);
