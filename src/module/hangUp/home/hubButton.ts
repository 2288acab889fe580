import { hidden, label, node, part, partRef, pinned, row, sprite, type Tree, withParts } from '#component/kit';

const countdown = (): Tree =>
  hidden(
    withParts(
      row('timer', { ground: 'pill/dark', at: [0, -50], size: [0, 28], padding: [5, 0], align: 'none' }, [
        label('time', '', { style: { size: 20, color: 0xc9f78a } }),
      ]),
      part('TimerComponent', { timeLabel: partRef('Label', 'time') }),
    ),
  );

/** A round picture with its caption below. It hangs from the upper edge of what it stands in. */
export const hubButton = (hasTime: boolean): Tree =>
  pinned(
    node('face', { size: [100, 100], parts: [part('GameButton')] }, [
      sprite('icon', '', { at: [0, 12] }),
      label('caption', '', { at: [0, -29], style: { size: 22, color: 0xfff8e2, outline: 3.8 } }),
      ...(hasTime ? [countdown()] : []),
      node('notice', { at: [0, 12] }),
    ]),
    { top: 0 },
  );
