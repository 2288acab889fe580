import { type NodeSpec, node, pinned, scrollerList, sprite } from '#component/kit';
import { countRow, remainingTimeRow, ticketRow, ui } from './rowElements';

/**
 * Layout of a page with the activity's title, its remaining time and a list of rows. `footer` is a strip of fixed
 * height at the bottom.
 */
export const listPage = (footer?: NodeSpec): NodeSpec =>
  node('root', { size: [720, 830] }, [
    pinned(
      node('head', { size: [720, 210] }, [
        sprite('clock', ui('entrance/clock'), { at: [115, -5] }),
        sprite('conductor', ui('entrance/conductor'), { at: [248, -5] }),
        sprite('img_viewBg', '', { at: [-132, 33] }),
        remainingTimeRow([-132, -57]),
        countRow(),
      ]),
      { top: 0 },
    ),
    pinned(
      scrollerList('list', { size: [720, 610], item: ticketRow(), gap: 9, padding: [0, 8], empty: '暂时没有内容' }),
      {
        top: 214,
        bottom: footer?.size?.[1] ?? 0,
      },
    ),
    ...(footer ? [pinned(footer, { bottom: 0 })] : []),
  ]);
