/*
 * Composes the small panel from a brief, a description, a block of contents and the buttons of the
 * caller, which are placed above `quickAddResBtn`. Screens built with it share the node names that
 * `ItemSimpleDetailView` looks up.
 */
import {
  balancedBrief,
  balancingPupCard,
  button,
  column,
  itemCell,
  label,
  type NodeSpec,
  node,
  paragraph,
  renderedBy,
  screen,
  scrollerList,
} from '#component/kit';

/**
 * Width of the content. The sheet adds 56 for its padding of 28 on both sides, which makes 596.
 */
const WIDTH = 540;

/**
 * Two of these cells and the gap take 2 * 256 + 4 = 516 of the list's 528 pixels, so a third entry
 * starts a second row.
 */
const containedReward = node('contained_reward', { size: [256, 128] }, [
  itemCell('contained', { at: [-66, 0], props: { touchEnable: true } }),
  label('lb_contained', '', { at: [62, 0], size: [124, 100], style: { horizontalAlign: 'left' } }),
]);

/** Small panel that describes an entity, with buttons below. */
export const simpleDetailScreen = (buttons: NodeSpec[]): NodeSpec =>
  screen([
    balancingPupCard(
      'gp_main',
      column('gp_detail', { background: 'panel/sheet', gap: 16, padding: [0, 28], size: [WIDTH + 56, 400] }, [
        balancedBrief('brief', WIDTH),
        paragraph('lb_desc', WIDTH - 16, { style: { lineHeight: 34 } }),
        column('contents', { gap: 8 }, [
          label('lb_rule', '', { size: [WIDTH, 34], style: { size: 26 } }),
          column('contents_bg', { background: 'panel/biscuit', padding: [6, 6] }, [
            scrollerList('gp_reward', {
              size: [WIDTH - 12, 176],
              type: 'grid',
              gap: 4,
              padding: [4, 24],
              fadesInto: 'biscuit',
              item: renderedBy(containedReward, 'ContainedReward'),
            }),
          ]),
        ]),
        ...buttons,
        button('quickAddResBtn', '数量+1000', { size: [152, 50], skin: 'brown' }),
      ]),
    ),
  ]);
