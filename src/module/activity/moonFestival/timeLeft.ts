import { label, pinned, row, textColors } from '#component/kit';

const style = { size: 22, color: textColors.number };

/** Remaining time of the festival. */
export const timeLeft = pinned(
  row('timeNode', { background: 'pill/cocoa', size: [0, 42], padding: [16, 0], anchor: [0, 0.5] }, [
    label('lb_left', '活动剩余：', { style }),
    label('lb_time', '', { style }),
  ]),
  { top: 160, left: 14 },
);
