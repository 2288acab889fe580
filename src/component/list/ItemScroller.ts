import { Arrangement } from '#engine/arrange/Arrangement';
import { Mask } from '#engine/mask/Mask';
import { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';

/** Distance between a scrolling row and the edges of the nodes around it, in pixels. */
const MARGIN = 28;
/** Pixels by which the mask extends beyond the sides of the list, because items can be drawn larger than their size. */
const OVERHANG = 40;

/**
 * Scroll view for a short list whose items don't fit into the available space. The items become its children and are
 * arranged as before.
 */
export class ItemScroller {
  /** Parent of the items. */
  readonly items = new Node('items');
  private readonly arrangement: Arrangement;
  private readonly view: ScrollView;
  private readonly mask: Mask;

  constructor(
    private readonly list: Arrangement,
    private readonly maxLength: number,
  ) {
    const { type, startAxis, align, spacingX, spacingY, affectedByScale } = list;
    const settings = { type, startAxis, align, spacingX, spacingY, affectedByScale, resizeMode: 'container' } as const;
    const node = new Node('items_view');
    list.node.addChild(node);
    node.addChild(this.items);
    this.arrangement = this.items.addComponent(Arrangement, settings);
    this.mask = node.addComponent(Mask, { type: 'polygon' });
    const horizontal = isSideways(list);
    this.view = node.addComponent(ScrollView, { horizontal, vertical: !horizontal, content: this.items });
  }

  /** Makes the view as long as its items, but not longer than the available space. */
  fit(): void {
    const { list, view, mask, items } = this;
    const maxLength = this.maxLength || maxLengthOf(list);
    const isWide = isSideways(list);
    const breadth = this.measureBreadth(isWide);
    if (isWide) items.height = breadth;
    else items.width = breadth;
    const length = lengthOf(this.arrangement);
    const isScrollable = length > maxLength + 1;
    const margin = this.maxLength || list.type === 'grid' ? 0 : MARGIN;
    const visibleLength = isScrollable ? maxLength - 2 * margin : length;
    view.node.setSize(isWide ? visibleLength : breadth, isWide ? breadth : visibleLength);
    const [x, y] = isWide ? [visibleLength / 2, breadth / 2 + OVERHANG] : [breadth / 2 + OVERHANG, visibleLength / 2];
    mask.points = [-x, -y, x, -y, x, y, -x, y];
    view.enabled = mask.enabled = isScrollable;
    if (!isScrollable) view.scrollToOffset(0, 0);
  }

  private measureBreadth(isWide: boolean): number {
    const { node, type } = this.list;
    if (type === 'grid') return isWide ? node.height : node.width;
    return Math.max(0, ...this.items.children.map((item) => (isWide ? heightOf(item) : widthOf(item))));
  }
}

/** Whether the items of a list are longer than `maxLength`. If `maxLength` is 0, the available space is the limit. */
export const isTooLong = (list: Arrangement, maxLength: number): boolean =>
  lengthOf(list) > (maxLength || maxLengthOf(list)) + 1;

/** Length that the items need in the scrolling direction. */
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

/**
 * Maximum length that the items can have without scrolling. For a row, this is the width that the surrounding nodes
 * allow; for a grid, its own size. A column has no limit.
 */
function maxLengthOf(list: Arrangement): number {
  const { node, type, resizeMode } = list;
  if (type === 'horizontal') return maxWidthInAncestor(node);
  if (type !== 'grid' || resizeMode !== 'none') return Number.POSITIVE_INFINITY;
  return isSideways(list) ? node.width : node.height;
}

/** Whether more items make a list wider instead of higher. */
const isSideways = ({ type, startAxis }: Arrangement): boolean =>
  type === 'horizontal' || (type === 'grid' && startAxis === 'vertical');

const widthOf = ({ width, scaleX }: Node): number => width * scaleX;
const heightOf = ({ height, scaleY }: Node): number => height * scaleY;

/** Maximum width at which a node stays inside its nearest ancestor that has a width of its own. */
function maxWidthInAncestor(node: Node): number {
  let { x } = node;
  if (isScrolled(node)) return Number.POSITIVE_INFINITY;
  for (let ancestor = node.parent; ancestor && !isScrolled(ancestor); ancestor = ancestor.parent) {
    const isRow = isFittedRow(ancestor);
    if (isRow && ancestor === node.parent) return maxWidthInAncestor(ancestor) - ancestor.width + node.width;
    if (ancestor.width > 0 && !isRow) {
      const before = x + ancestor.anchorX * ancestor.width;
      return maxWidthBetween(before, ancestor.width - before, node.anchorX) / Math.abs(node.scaleX || 1);
    }
    x = ancestor.x + x * ancestor.scaleX;
  }
  return Number.POSITIVE_INFINITY;
}

/**
 * Maximum width of a node that has `before` pixels of free space to the left of its anchor and `after` pixels to the
 * right.
 */
const maxWidthBetween = (before: number, after: number, anchor: number): number =>
  Math.min(anchor > 0 ? before / anchor : after, anchor < 1 ? after / (1 - anchor) : before);

/** Whether a node is the content of a horizontal scroll view, and can therefore have any width. */
function isScrolled(node: Node): boolean {
  const view = node.parent?.getComponent(ScrollView);
  return view?.content === node && view.horizontal;
}

/** Whether a node is as wide as its children. */
function isFittedRow(node: Node): boolean {
  const arrangement = node.getComponent(Arrangement);
  return arrangement?.type === 'horizontal' && ['container', 'both'].includes(arrangement.resizeMode);
}
