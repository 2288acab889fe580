/*
 * Arranges the common widgets on one titled page, from the resource bar at the top to the barrage
 * at the bottom. Most widgets get only a name, a place and, for lists, an item template; their
 * contents are set by the view.
 */
import {
  attrRow,
  commonButton,
  costButton,
  costItem,
  countdown,
  fightCap,
  iconWithNum,
  label,
  layout,
  list,
  node,
  nodeRef,
  page,
  part,
  progressRing,
  resourceBar,
  skillItem,
} from '#component/kit';

/**
 * `SharedWidgetsView` looks up these node names. The barrage also refers to its own child
 * `message` by name, so those two have to be renamed together.
 */
export default layout(
  'gallery/prefabs/sharedWidgetsView',
  page('控件', 'teal', [
    resourceBar('resource_bar', { at: [0, 440] }),
    list('skills', { at: [0, 300], gap: 20, item: skillItem('skill') }),
    list('attrs', { at: [0, 110], size: [540, 120], type: 'grid', gap: 14, item: attrRow('attr') }),
    fightCap('fight', { at: [-160, 10] }),
    countdown('timer', { at: [160, 10] }),
    progressRing('ring', { at: [-200, -130] }),
    list('costs', { at: [110, -110], gap: 20, item: costItem('cost') }),
    list('amounts', { at: [110, -220], gap: 20, item: iconWithNum('amount') }),
    costButton('cost_button', '升10级', { at: [-170, -330] }),
    costButton('state_button', '激活', { at: [170, -330], size: [260, 88] }),
    commonButton('plain_button', '挑战', { at: [0, -440] }),
    node('barrage', { at: [0, -550], size: [720, 140], parts: [part('CommonBarrage', { item: nodeRef('message') })] }, [
      label('message', '', { style: { size: 26, color: 0xffffff, outline: 3 } }),
    ]),
  ]),
);
