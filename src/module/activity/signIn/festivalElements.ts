import {
  bindComponent,
  commonButton,
  component,
  componentRef,
  effect,
  frame,
  hidden,
  itemCell,
  label,
  list,
  type NodeOptions,
  type NodeSpec,
  node,
  progressBar,
  renderedBy,
  sprite,
  withComponents,
} from '#component/kit';

/** Tasks of the selected day. */
export const taskList = (width: number, options: NodeOptions): NodeSpec => {
  const left = 24 - width / 2;
  const row = frame('task', 'panel/card', { size: [width, 104] }, [
    label('taskDescText', '', { at: [left, 22], align: 'left', size: [width - 230, 36], style: { size: 26 } }),
    progressBar('progress', { at: [left + (width - 236) / 2, -18], size: [width - 236, 30], textSize: 22 }),
    commonButton('btn', '前往', { at: [width / 2 - 96, 3], size: [156, 74], skin: 'yellow' }),
  ]);
  return list('taskNode', {
    type: 'vertical',
    gap: 12,
    ...options,
    item: renderedBy(
      row,
      'ActView10336TaskComp',
      { btn: 'go' },
      { button: componentRef('CommonButtonComponent', 'btn') },
    ),
  });
};

/** Rewards of the selected day. A tap on any of them claims all. */
export const dayRewardList = (name: string, width: number, options: NodeOptions): NodeSpec => {
  const cell = node('day_reward', { size: [width, width] }, [
    withComponents(itemCell('baseItem', { width }), component('GrayEffect', { enabled: false })),
    hidden(effect('spine', 'ui_wupinkuang', { scale: width / 112 })),
    hidden(sprite('getNode_1', 'toggle/check_on', { at: [width * 0.26, width * 0.28], scale: width / 96 })),
  ]);
  const fields = { baseItem: 'BaseItem', spine: 'GameSpine', getNode_1: 'Node' } as const;
  return list(name, {
    gap: 10,
    ...options,
    item: bindComponent(cell, 'ActView336RewardComp', fields, { GrayEffect_1: componentRef('GrayEffect', 'baseItem') }),
  });
};
