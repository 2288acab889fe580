/*
 * Builds the nodes of the signpost and binds them to the `Signpost` component. The parts are
 * pinned to the edges of the root node, so they follow when `updateHeight` changes its height; the
 * 600 given here is only the starting value.
 */
import {
  bindComponent,
  component,
  FILL_PARENT,
  frame,
  label,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  renderedBy,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { BOARD_HEIGHT, GROUND_OVERHANG, NAIL_X, SIGN_HEIGHT } from './signpostSizes';

const WIDTH = 604;

/**
 * A press turns `hinge` instead of the button, so the whole board swings around its nail. Scaling
 * is switched off for this button.
 */
const goButton = withComponents(
  sprite('btn_go', 'signpost/board', { at: [235, 0] }),
  component('GameButton', { Scale: false }),
  component('MoveOnPress', { target: nodeRef('hinge'), angle: -3 }),
);

/** Board of the signpost. `hinge` is the nail on which the board hangs. */
const wayBoard = node('way', { size: [WIDTH, BOARD_HEIGHT] }, [
  node('hinge', { at: [NAIL_X, 0] }, [
    sprite('broken', 'signpost/broken', { at: [235, 0] }),
    goButton,
    label('lb_way', '', { at: [21, 18], align: 'left', size: [390, 38], style: { size: 28 } }),
    label('lb_way_desc', '', {
      at: [21, -18],
      align: 'left',
      size: [390, 30],
      style: { size: 22, color: TEXT_COLORS.soft },
    }),
  ]),
]);

/** Signpost whose boards are the sources of an item. Forms the lower end of a window. */
export const signpost = (name: string): NodeSpec => {
  // Each board is rendered by `WayItem`, whose `go` method handles taps on `btn_go`.
  const list = scrollerList('list_ways', {
    size: [WIDTH, 4 * BOARD_HEIGHT],
    item: renderedBy(wayBoard, 'WayItem', { btn_go: 'go' }),
  });
  // Negative `bottom` values let the ground reach below the node. The list's `bottom` of 0 is
  // replaced in `updateHeight`.
  const root = node(name, { size: [WIDTH, 600] }, [
    pinned(frame('land', 'signpost/land', { size: [WIDTH, 600] }), { ...FILL_PARENT, bottom: -GROUND_OVERHANG }),
    pinned(frame('post', 'signpost/post', { at: [-212, 0], size: [32, 500] }), {
      top: 44,
      bottom: 38 - GROUND_OVERHANG,
    }),
    pinned(
      frame('ways_sign', 'signpost/sign', { at: [-182, 0], size: [172, 50] }, [
        label('heading', '获取途径', { at: [0, 1], style: { size: 27, color: TEXT_COLORS.light, outline: 3 } }),
      ]),
      { top: 20 },
    ),
    pinned(list, { top: SIGN_HEIGHT, bottom: 0 }),
    pinned(sprite('reader', 'signpost/meadow', { size: [WIDTH, 160] }), { bottom: -GROUND_OVERHANG }),
  ]);
  // The keys are both the names of the nodes and the fields of the component, so they have to
  // match.
  return bindComponent(root, 'Signpost', { list_ways: 'ScrollerListComponent', reader: 'Node' });
};
