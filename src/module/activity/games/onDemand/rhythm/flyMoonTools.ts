import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { singleton } from '#extension/base/singleton';
import type { GameSpine } from '#extension/component/GameSpine';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { POINTS, type TunePart, type Verdict } from '#rules/games/rhythm';
import { ActivityModule } from '../../../common/ActivityModule';
import { NodePool } from '../frame/NodePool';

/** State of the singing game: note pool, rounds, number of notes and score display. */
export class flyMoonTools {
  static get Ins(): flyMoonTools {
    return singleton(flyMoonTools);
  }

  /** Number of notes that were sung or missed. */
  hasCreatorNum = 0;
  /** Number of notes in the whole game. */
  needCreatorNum = 0;
  /** Current score. */
  numClick = 0;
  private pool: NodePool | null = null;
  private songParts: readonly TunePart[] | null = null;
  private score: Label | null = null;
  private combo: Label | null = null;
  private readonly verdictAnimations: Partial<Record<Verdict, GameSpine>> = {};

  setBaseNode(node: Node): void {
    this.pool = new NodePool(node);
  }

  setShowLb(label: Label): void {
    this.score = label;
  }

  setComboLb(label: Label): void {
    this.combo = label;
  }

  setPrefectSpine(spine: GameSpine): void {
    this.verdictAnimations.perfect = spine;
  }

  setGoodSpine(spine: GameSpine): void {
    this.verdictAnimations.good = spine;
  }

  setMissSpine(spine: GameSpine): void {
    this.verdictAnimations.miss = spine;
  }

  initFlyMoonData(): void {
    this.songParts = ActivityModule.Ins.getInfo(Code.FairyFlying)?.config?.[4] ?? [];
  }

  /** Rounds of the song, from the activity's config. */
  getLevelConfig(): readonly TunePart[] {
    if (!this.songParts?.length) this.initFlyMoonData();
    return this.songParts!;
  }

  getPrefctNum(): number {
    return POINTS.perfect;
  }

  getGoodNum(): number {
    return POINTS.good;
  }

  getMissNum(): number {
    return POINTS.miss;
  }

  getPoolNum(): number {
    return this.pool?.length ?? 0;
  }

  /** Removes all notes and resets the score for a new game. */
  resetData(notes: number): void {
    this.clearNode();
    this.hasCreatorNum = 0;
    this.needCreatorNum = notes;
    this.show(0, 0);
  }

  getNode(): Node {
    return this.pool!.take();
  }

  addNode(node: Node): void {
    this.pool?.release(node);
  }

  clearNode(): void {
    this.pool?.clear();
  }

  /** Recycles the node of a note that was sung or missed. Returns whether that was the last note of the game. */
  recoverNode(node: Node): boolean {
    this.addNode(node);
    return ++this.hasCreatorNum === this.needCreatorNum;
  }

  show(grade: number, combo: number, verdict?: Verdict): void {
    this.numClick = grade;
    if (this.score) this.score.string = `${grade}`;
    if (this.combo) this.combo.string = `×${combo}`;
    if (!verdict) return;
    // Shows only the latest verdict, such as "perfect" or "miss".
    for (const [name, spine] of Object.entries(this.verdictAnimations)) spine.node.active = name === verdict;
    this.verdictAnimations[verdict]?.play(verdict, false, true);
  }
}
