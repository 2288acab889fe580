import { Arrangement } from '#engine/arrange/Arrangement';
import { Mask } from '#engine/mask/Mask';
import { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';

/** Distance between a row that scrolls and the edges of what is around it. */
const MARGIN = 28;
/** How far items may reach beyond their size, across the direction in which they scroll. */
const OVERHANG = 40;

/** A view in which the items of a list scroll. It takes their place in the list, and lines them up in the same way. */
export class ItemScroller {
  /** Holds the items. */
  readonly items = new Node('items');
  private readonly lineUp: Arrangement;
  private readonly view: ScrollView;
  private readonly mask: Mask;

  constructor(
    private readonly list: Arrangement,
    private readonly room: number,
  ) {
    const { type, startAxis, align, spacingX, spacingY, affectedByScale } = list;
    const lineUp = { type, startAxis, align, spacingX, spacingY, affectedByScale, resizeMode: 'container' } as const;
    const node = new Node('items_view');
    list.node.addChild(node);
    node.addChild(this.items);
    this.lineUp = this.items.addComponent(Arrangement, lineUp);
    this.mask = node.addComponent(Mask, { type: 'polygon' });
    const horizontal = isSideways(list);
    this.view = node.addComponent(ScrollView, { horizontal, vertical: !horizontal, content: this.items });
  }

  /** Takes the length of the items, or as much as there is room for. */
  fit(): void {
    const { list, view, mask, items } = this;
    const room = this.room || roomOf(list);
    const isWide = isSideways(list);
    const breadth = this.findBreadth(isWide);
    if (isWide) items.height = breadth;
    else items.width = breadth;
    const length = lengthOf(this.lineUp);
    const isLong = length > room + 1;
    const margin = this.room || list.type === 'grid' ? 0 : MARGIN;
    const shown = isLong ? room - 2 * margin : length;
    view.node.setSize(isWide ? shown : breadth, isWide ? breadth : shown);
    const [x, y] = isWide ? [shown / 2, breadth / 2 + OVERHANG] : [breadth / 2 + OVERHANG, shown / 2];
    mask.points = [-x, -y, x, -y, x, y, -x, y];
    view.enabled = mask.enabled = isLong;
    if (!isLong) view.scrollToOffset(0, 0);
  }

  private findBreadth(isWide: boolean): number {
    const { node, type } = this.list;
    if (type === 'grid') return isWide ? node.height : node.width;
    return Math.max(0, ...this.items.children.map((item) => (isWide ? heightOf(item) : widthOf(item))));
  }
}

/** Whether the items of a list need more length than there is. Without a given `room` that follows from what is around it. */
export const isTooLong = (list: Arrangement, room: number): boolean => lengthOf(list) > (room || roomOf(list)) + 1;

/** The width of a row, the height of a column, and that of a grid's rows. */
function lengthOf(list: Arrangement): number {
  const { node, type } = list;
  const isWide = isSideways(list);
  if (type !== 'grid') return isWide ? node.width : node.height;
  const last = node.children.findLast(({ active }) => active);
  if (!last) return 0;
  return isWide
    ? last.x + (1 - last.anchorX) * widthOf(last) + node.anchorX * node.width
    : (1 - node.anchorY) * node.height - last.y + last.anchorY * heightOf(last);
}

/** A grid keeps its size, a row reaches as far as what is around it, and a column may have any height. */
function roomOf(list: Arrangement): number {
  const { node, type, resizeMode } = list;
  if (type === 'horizontal') return widthAround(node);
  if (type !== 'grid' || resizeMode !== 'none') return Number.POSITIVE_INFINITY;
  return isSideways(list) ? node.width : node.height;
}

/** Whether more items make a list wider, and not higher. */
const isSideways = ({ type, startAxis }: Arrangement): boolean =>
  type === 'horizontal' || (type === 'grid' && startAxis === 'vertical');

const widthOf = ({ width, scaleX }: Node): number => width * scaleX;
const heightOf = ({ height, scaleY }: Node): number => height * scaleY;

/** How wide a node can be without reaching beyond the nearest node around it that has a width of its own. */
function widthAround(node: Node): number {
  let { x } = node;
  if (isScrolled(node)) return Number.POSITIVE_INFINITY;
  for (let around = node.parent; around && !isScrolled(around); around = around.parent) {
    const isRow = isHuggingRow(around);
    if (isRow && around === node.parent) return widthAround(around) - around.width + node.width;
    if (around.width > 0 && !isRow) {
      const before = x + around.anchorX * around.width;
      return widthBetween(before, around.width - before, node.anchorX) / Math.abs(node.scaleX || 1);
    }
    x = around.x + x * around.scaleX;
  }
  return Number.POSITIVE_INFINITY;
}

/** The largest width of a node with the given free space before and after its anchor. */
const widthBetween = (before: number, after: number, anchor: number): number =>
  Math.min(anchor > 0 ? before / anchor : after, anchor < 1 ? after / (1 - anchor) : before);

/** Whether a node scrolls sideways, and so can have any width. */
function isScrolled(node: Node): boolean {
  const view = node.parent?.getComponent(ScrollView);
  return view?.content === node && view.horizontal;
}

/** Whether a node is as wide as its children. */
function isHuggingRow(node: Node): boolean {
  const arrangement = node.getComponent(Arrangement);
  return arrangement?.type === 'horizontal' && ['container', 'both'].includes(arrangement.resizeMode);
}
