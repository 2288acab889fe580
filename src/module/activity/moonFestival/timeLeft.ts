import { label, pinned, row, TEXT_COLORS } from '#component/kit';

const STYLE = { size: 22, color: TEXT_COLORS.number };

/** Remaining time of the festival. */
export const timeLeft = pinned(
  row('timeNode', { background: 'pill/cocoa', size: [0, 42], padding: [16, 0], anchor: [0, 0.5] }, [
    label('lb_left', '活动剩余：', { style: STYLE }),
    label('lb_time', '', { style: STYLE }),
  ]),
  { top: 160, left: 14 },
);
