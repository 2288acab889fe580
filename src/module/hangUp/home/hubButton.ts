import {
  component,
  componentRef,
  frame,
  hidden,
  label,
  type NodeSpec,
  node,
  pinned,
  sprite,
  withComponents,
} from '#component/kit';

const countdown = (): NodeSpec =>
  hidden(
    withComponents(
      frame('timer', 'pill/dark', { at: [0, -62], size: [106, 28] }, [
        label('time', '', { size: [98, 28], style: { size: 23, color: 0xc9f78a } }),
      ]),
      component('TimerComponent', { timeLabel: componentRef('Label', 'time') }),
    ),
  );

/** Round picture with its caption below, aligned to the top of its parent. */
export const hubButton = (hasTime: boolean): NodeSpec =>
  pinned(
    node('face', { size: [100, 100], components: [component('GameButton')] }, [
      sprite('icon', '', { at: [0, 10] }),
      label('caption', '', { at: [0, -32], style: { size: 24, color: 0xfff8e2, outline: 4.2 } }),
      ...(hasTime ? [countdown()] : []),
      node('notice', { at: [0, 10] }),
    ]),
    { top: 0 },
  );
