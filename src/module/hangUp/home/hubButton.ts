import { frame, hidden, label, node, part, partRef, pinned, sprite, type Tree, withParts } from '#component/kit';

const countdown = (): Tree =>
  hidden(
    withParts(
      frame('timer', 'pill/dark', { at: [0, -50], size: [108, 28] }, [
        label('time', '', { size: [100, 28], style: { size: 19, color: 0xc9f78a } }),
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
