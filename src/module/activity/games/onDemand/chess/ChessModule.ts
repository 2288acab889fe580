import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { singleton } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { BaseModule } from '#extension/module/BaseModule';
import {
  type Clearing,
  COLUMNS,
  DIRECTIONS,
  type GridPoint,
  groupAt,
  longestFirst,
  ROWS,
  SUPER_DELAYS,
  type Toy,
} from '#rules/games/elimination';
import { NodePool } from '../frame/NodePool';
import { ChessGridVo } from './ChessGridVo';
import { ChessItem, ChessItemEventType } from './ChessItem';
import { IsoGridHandler } from './IsoGridHandler';

/** Columns of the board. Each lists its toys from bottom to top. */
type Board = readonly (readonly Toy[])[];

/** View that shows the board and is notified about its toys. */
export interface ChessScene {
  readonly tweenGroup: TweenGroup;
  /** Called when a toy has disappeared into the hose. */
  onToySwallowed(): void;
  /** Called when all toys have reached their fields. */
  onToysSettled(): void;
}

/** Seconds between two toys that fly into the hose. */
const SWALLOW_INTERVAL = 0.045;

/** Positions and animations of the toys on the board. The rules of the game are in `Elimination`. */
export class ChessModule extends BaseModule {
  static readonly FourDirection = new List(...DIRECTIONS);
  /** Size of a field in pixels, before the isometric projection. */
  static readonly GridSize = { width: 111, height: 111 };
  /** Pixels by which the starting point of a new toy is moved up. */
  static readonly SpawnChessOffsetY = 0;
  /** Number of clearings that a tap causes directly. Later clearings of the chain follow automatically. */
  static readonly TriggerSkillCount = 1;
  /** Number of columns and rows. */
  static readonly ChessLevelStore = new List(COLUMNS, ROWS);
  static readonly DelayUseSkillTime = new List(...SUPER_DELAYS);

  static get Ins(): ChessModule {
    return singleton(ChessModule);
  }

  private readonly gridProjection = new IsoGridHandler(ChessModule.GridSize.width, ChessModule.GridSize.height);
  private readonly grid: ChessGridVo[] = [];
  private readonly items = new Map<Toy, ChessItem>();
  private view: ChessScene | null = null;
  private pool: NodePool | null = null;
  private board: Board = [];
  private totalDamage = 0;
  /** Number of toys that are moving. */
  private movingCount = 0;
  private isBusy = false;

  override onExitGame(): void {
    this.pool = null;
  }

  setChessView(view: ChessScene): void {
    this.view = view;
  }

  /** Sets the node that is copied for each toy. */
  setItemPrefab(item: Node): void {
    this.pool = new NodePool(item);
  }

  /** Uses the children of the node as fields, column by column. */
  setBaseStoreNode(node: Node): void {
    this.grid.length = 0;
    node.children.forEach((field, i) => {
      const position = { x: Math.floor(i / ROWS), y: i % ROWS };
      const { x, y } = this.gridProjection.toIso(position);
      field.setPosition(x, -y);
      this.grid.push(new ChessGridVo(position, field));
    });
  }

  /** Sets the total damage with which a game starts. */
  setBaseScore(score: number): void {
    this.totalDamage = score;
  }

  /** Total damage of the game. */
  getEndNum(): number {
    return this.totalDamage;
  }

  GetGridStore(): readonly ChessGridVo[] {
    return this.grid;
  }

  /** Sets the toys at the start of a game. */
  set StartList(board: Board) {
    this.board = board.map((column) => [...column]);
  }

  /** Sets the toys after a clearing. */
  set AfterList(board: Board) {
    this.board = board.map((column) => [...column]);
  }

  Start(): void {
    this.clear();
    this.SpawnChess(true);
  }

  clear(): void {
    this.pool?.clear();
    this.items.clear();
    this.movingCount = 0;
    this.isBusy = false;
    this.highlight([]);
  }

  /** Whether a tap is accepted now. */
  IsHitValid(): boolean {
    return this.movingCount === 0 && !this.isBusy;
  }

  /** Returns the field at a point of the board, if there is one. */
  fieldAt(point: Point): GridPoint | undefined {
    return this.gridProjection.fieldAt(point);
  }

  groupAt({ x, y }: GridPoint): readonly Toy[] {
    return groupAt(this.board, x, y);
  }

  /**
   * Highlights toys and their fields. The colour depends on `chainIndex`, the number of earlier clearings caused by the
   * same tap.
   */
  highlight(toys: readonly Toy[], chainIndex = 0): void {
    for (const field of this.grid) {
      const toy = this.board[field.position.x]?.[field.position.y];
      field.setHighlight(toy && toys.includes(toy) ? this.GetSuperChessBgSF(chainIndex) : '');
    }
    for (const [toy, item] of this.items) item.isHighlighted = toys.includes(toy);
  }

  /** Returns the centre of some toys. */
  centerOf(toys: readonly Toy[]): Point {
    const nodes = toys.map((toy) => this.items.get(toy)!.node);
    const averageOf = (axis: 'x' | 'y') => nodes.reduce((sum, node) => sum + node[axis], 0) / nodes.length;
    return { x: averageOf('x'), y: averageOf('y') };
  }

  /** Moves the cleared toys into the hose. After that, the remaining toys move to their new fields. */
  eliminate({ toys, damage, columnsAfter }: Clearing, hoseMouth: Point): void {
    this.totalDamage += damage;
    this.isBusy = true;
    this.highlight([]);
    let remaining = toys.length;
    const onItemSwallowed = (item: ChessItem) => {
      this.pool?.release(item.node);
      this.view?.onToySwallowed();
      if (--remaining > 0) return;
      this.AfterList = columnsAfter;
      this.isBusy = false;
      this.SpawnChess(false);
    };
    toys.forEach((toy, i) => {
      const item = this.items.get(toy)!;
      this.items.delete(toy);
      item.once(ChessItemEventType.EliminateComplete, () => onItemSwallowed(item));
      item.eliminate(hoseMouth, i * SWALLOW_INTERVAL, this.view!.tweenGroup);
    });
  }

  GetChessItemSF(kind: number): string {
    return `activity/ui/1017/Chess_Normal_Item_${kind}`;
  }

  /** Picture of a toy that is about to be cleared. */
  GetChessLightItemSF(kind: number): string {
    return `activity/ui/1017/Chess_Light_Item_${kind}`;
  }

  GetSuperChessBgSF(chainIndex: number): string {
    return `activity/ui/1017/Chess_SuperSet_Bg_${chainIndex}`;
  }

  IsSuperSkill(count: number): boolean {
    return count >= ChessModule.TriggerSkillCount;
  }

  /** Compares by length, so that longer lists come first. */
  SortLength(a: ArrayLike<unknown>, b: ArrayLike<unknown>): number {
    return longestFirst(a, b);
  }

  /** Compares by depth, so that toys further back come first. */
  SortChessItemY(a: Pick<ChessItem, 'IsoPosition'>, b: Pick<ChessItem, 'IsoPosition'>): number {
    return a.IsoPosition.y - b.IsoPosition.y;
  }

  /** Moves all toys to their fields. New ones come in from the far edge, except at the start of a game. */
  private SpawnChess(isInit: boolean): void {
    const { tweenGroup } = this.view!;
    this.movingCount = COLUMNS * ROWS;
    this.board.forEach((column, x) => {
      let newCount = 0;
      column.forEach((toy, y) => {
        let item = this.items.get(toy);
        if (!item) {
          item = this.createItem(toy);
          item.moveTo(this.gridProjection.toIso({ x, y: isInit ? y : ROWS + newCount++ }));
          item.node.y += ChessModule.SpawnChessOffsetY;
        }
        item.once(ChessItemEventType.MoveComplete, () => this.onItemMoved());
        item.moveTo(this.gridProjection.toIso({ x, y }), tweenGroup);
      });
    });
    [...this.items.values()].sort(this.SortChessItemY).forEach(({ node }) => {
      node.siblingIndex = Number.MAX_SAFE_INTEGER;
    });
  }

  private createItem(toy: Toy): ChessItem {
    const item = this.pool!.take().getComponent(ChessItem)!;
    item.show(this.GetChessItemSF(toy.kind), this.GetChessLightItemSF(toy.kind));
    this.items.set(toy, item);
    return item;
  }

  private onItemMoved(): void {
    if (--this.movingCount > 0) return;
    for (const field of this.grid) field.kind = this.board[field.position.x][field.position.y].kind;
    this.view?.onToysSettled();
  }
}
