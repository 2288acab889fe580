import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import { type ArrangingComponent, arranger } from './arranger';

export type ArrangementType = 'none' | 'horizontal' | 'vertical' | 'grid';

/**
 * What is resized so that the content fits.
 * - 'none': nothing.
 * - 'container': the node, in the direction in which its content grows.
 * - 'both': the node, in width and height.
 * - 'children': the children of a row or column, which share its length equally.
 */
export type ResizeMode = 'none' | 'container' | 'both' | 'children';

/** One row or column of children. Only a grid can have several. */
interface ChildLine {
  nodes: Node[];
  /** Length of the row or column, including the spacing between the children. */
  length: number;
  /** Height of a row, or width of a column. */
  thickness: number;
}

const COMPARED_SETTINGS = [
  'type',
  'resizeMode',
  'startAxis',
  'horizontalDirection',
  'verticalDirection',
  'align',
  'paddingLeft',
  'paddingRight',
  'paddingTop',
  'paddingBottom',
  'spacingX',
  'spacingY',
  'affectedByScale',
] as const;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Arrangement: Arrangement;
  }
}

/** Arranges the active children of its node in a row, a column or a grid. */
@RefClass
export class Arrangement extends Component implements ArrangingComponent {
  type: ArrangementType = 'none';
  resizeMode: ResizeMode = 'none';
  /** Whether a grid is filled row by row ('horizontal') or column by column ('vertical'). */
  startAxis: 'horizontal' | 'vertical' = 'horizontal';
  horizontalDirection: 'left-to-right' | 'right-to-left' = 'left-to-right';
  verticalDirection: 'top-to-bottom' | 'bottom-to-top' = 'top-to-bottom';
  /** Vertical alignment of the children in a row, or horizontal alignment in a column. 'none' keeps their position. */
  align: 'none' | 'start' | 'center' | 'end' = 'none';
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  spacingX = 0;
  spacingY = 0;
  /** Whether the size of a child includes its scale. */
  affectedByScale = false;

  private readonly lastValues: Record<string, unknown> = {};

  /** Arranges the children now, inner containers first. */
  updateLayout(): void {
    const containers = this.node.getComponentsInChildren(Arrangement).reverse();
    for (const container of containers) if (container.enabled) container.arrangeChildren();
  }

  arrange(): boolean {
    if (!this.detectChanges()) return false;
    this.arrangeChildren();
    return true;
  }

  protected override attach(): void {
    this.lastValues.type = null;
    arranger.add(this);
  }

  protected override detach(): void {
    arranger.remove(this);
  }

  /** Whether anything has changed since the last call. */
  private detectChanges(): boolean {
    const { lastValues, node } = this;
    let isChanged = lastValues.shape !== node.shapeVersion || lastValues.children !== node.childrenVersion;
    lastValues.shape = node.shapeVersion;
    lastValues.children = node.childrenVersion;
    for (const name of COMPARED_SETTINGS) {
      if (lastValues[name] === this[name]) continue;
      lastValues[name] = this[name];
      isChanged = true;
    }
    return isChanged;
  }

  private arrangeChildren(): void {
    const { node, type, resizeMode, align } = this;
    if (type === 'none') return;
    const children = node.children.filter((child) => child.active);
    if (resizeMode === 'children' && type !== 'grid') this.resizeChildren(children);
    const lines = this.splitIntoLines(children);
    if (resizeMode === 'container' || resizeMode === 'both') this.fitToContent(lines);
    const isRow = this.isRow;
    let crossOffset = 0;
    for (const line of lines) {
      const thickness = type === 'grid' ? line.thickness : this.getAvailableLength(!isRow);
      let mainOffset = 0;
      for (const child of line.nodes) {
        this.positionChild(child, isRow, mainOffset);
        const inset = (thickness - this.sizeOf(child, !isRow)) * ALIGN_RATIOS[align];
        if (type === 'grid' || align !== 'none') this.positionChild(child, !isRow, crossOffset + inset);
        mainOffset += this.sizeOf(child, isRow) + this.spacing(isRow);
      }
      crossOffset += line.thickness + this.spacing(!isRow);
    }
  }

  private splitIntoLines(children: Node[]): ChildLine[] {
    const isRow = this.isRow;
    const available = this.type === 'grid' ? this.getAvailableLength(isRow) : Number.POSITIVE_INFINITY;
    const lines: ChildLine[] = [];
    let line: ChildLine | undefined;
    for (const child of children) {
      const size = this.sizeOf(child, isRow);
      // Starts a new row or column if the child doesn't fit. The tolerance of 0.01 allows for rounding errors.
      if (!line || line.length + this.spacing(isRow) + size > available + 0.01) {
        line = { nodes: [], length: -this.spacing(isRow), thickness: 0 };
        lines.push(line);
      }
      line.nodes.push(child);
      line.length += this.spacing(isRow) + size;
      line.thickness = Math.max(line.thickness, this.sizeOf(child, !isRow));
    }
    return lines;
  }

  private resizeChildren(children: Node[]): void {
    const { isRow } = this;
    const size = Math.max(
      0,
      (this.getAvailableLength(isRow) + this.spacing(isRow)) / children.length - this.spacing(isRow),
    );
    for (const child of children) {
      if (isRow) child.width = size;
      else child.height = size;
    }
  }

  /** Resizes the node to its content, plus the padding. Without content the size is 0. */
  private fitToContent(lines: ChildLine[]): void {
    const { isRow } = this;
    let contentLength = lines[0]?.length ?? 0;
    if (this.type === 'grid') {
      contentLength = -this.spacing(!isRow);
      for (const line of lines) contentLength += line.thickness + this.spacing(!isRow);
    }
    const isAlongX = isRow === (this.type !== 'grid');
    this.resize(isAlongX, contentLength);
    if (this.resizeMode === 'both') this.resize(!isAlongX, lines[0]?.thickness ?? 0);
  }

  private resize(isHorizontal: boolean, contentLength: number): void {
    const { node } = this;
    if (isHorizontal) node.width = contentLength > 0 ? contentLength + this.paddingLeft + this.paddingRight : 0;
    else node.height = contentLength > 0 ? contentLength + this.paddingTop + this.paddingBottom : 0;
  }

  /** Positions a child along one axis. `offset` is the distance from the side where the children start. */
  private positionChild(child: Node, isHorizontal: boolean, offset: number): void {
    const { node } = this;
    const size = this.sizeOf(child, isHorizontal);
    if (isHorizontal) {
      const isForward = this.horizontalDirection === 'left-to-right';
      const left = isForward ? this.paddingLeft + offset : node.width - this.paddingRight - offset - size;
      child.x = left - node.anchorX * node.width + child.anchorX * size;
    } else {
      const isForward = this.verticalDirection === 'top-to-bottom';
      const top = isForward ? this.paddingTop + offset : node.height - this.paddingBottom - offset - size;
      child.y = (1 - node.anchorY) * node.height - top - (1 - child.anchorY) * size;
    }
  }

  private get isRow(): boolean {
    return this.type === 'horizontal' || (this.type === 'grid' && this.startAxis === 'horizontal');
  }

  private spacing(isHorizontal: boolean): number {
    return isHorizontal ? this.spacingX : this.spacingY;
  }

  private getAvailableLength(isHorizontal: boolean): number {
    return isHorizontal
      ? this.node.width - this.paddingLeft - this.paddingRight
      : this.node.height - this.paddingTop - this.paddingBottom;
  }

  private sizeOf(child: Node, isHorizontal: boolean): number {
    const size = isHorizontal ? child.width : child.height;
    if (!this.affectedByScale) return size;
    return size * Math.abs(isHorizontal ? child.scaleX : child.scaleY);
  }
}

const ALIGN_RATIOS = { none: 0, start: 0, center: 0.5, end: 1 };
