/*
 * Lays out a preview row: a heading with quality and chance above a list of prize cells, each
 * rendered by a named component.
 */
import { frame, itemCell, label, list, node, renderedBy, TEXT_COLORS } from '#component/kit';

/**
 * The heading is 28 narrower, so 552, and its labels start 16 inside its edges, at -260 and 260.
 */
export const GROUP_WIDTH = 580;

/**
 * Four cells of 136 with three gaps of 2 take 550, which fits into the row.
 */
const prizeCell = renderedBy(
  node('prize', { size: [136, 150] }, [
    itemCell('base_item', { at: [0, 18], width: 104, props: { touchEnable: true, isShowNumLabel: false } }),
    label('itemName', '', { at: [0, -56], size: [132, 30], style: { size: 22 } }),
  ]),
  'ToyMakerPreItemComp',
);

/** List row with up to four prizes of one quality. */
export const prizeGroup = renderedBy(
  frame('group', 'panel/card', { size: [GROUP_WIDTH, 216] }, [
    frame('heading', 'pill/cocoa', { at: [0, 78], size: [GROUP_WIDTH - 28, 42] }, [
      label('quality', '', { at: [16 - (GROUP_WIDTH - 28) / 2, 1], align: 'left', style: { size: 25 } }),
      label('chance', '', {
        at: [(GROUP_WIDTH - 28) / 2 - 16, 1],
        align: 'right',
        style: { size: 25, color: TEXT_COLORS.number },
      }),
    ]),
    list('prizes', { at: [0, -22], gap: 2, item: prizeCell }),
  ]),
  'ToyMakerPreGroupComp',
);
