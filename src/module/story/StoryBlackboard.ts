/*
 * Passes the requests of a story's behaviour tree on to the HUD or the stage and keeps hardly any
 * state itself. Waiting requests carry their callback with them: the HUD calls it when the stage
 * is ready or the player has answered.
 */
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import { BehaviorTreePlayer } from '#rules/behaviorTree/BehaviorTreePlayer';
import { Blackboard } from '#rules/behaviorTree/Blackboard';
import type { StoryHUD } from './StoryHUD';
import type { StoryStage } from './StoryStage';

/**
 * Blackboard for the behaviour trees of stories. It gives them access to the stage. Unlike the blackboard for fights,
 * it contains no fighters.
 */
export class StoryBlackboard extends Blackboard {
  readonly behaviorTree = new BehaviorTreePlayer(this);

  constructor(
    private readonly hud: StoryHUD,
    override readonly stage: StoryStage,
  ) {
    super();
  }

  /**
   * The time scale belongs to the stage's clock. StoryMain still updates the tree with the
   * unscaled frame time.
   */
  override getTimeScale(): number {
    return this.stage.clock.timeScale;
  }

  override setTimeScale(scale: number): void {
    this.stage.clock.timeScale = scale;
  }

  /**
   * Reports the origin even while the story camera moves.
   */
  override getSceneBgPos(out?: Vec3): Vec3 {
    return PosUtils.Ins.implXYZ(0, 0, 0, out);
  }

  override startPlay(done: () => void): void {
    this.hud.playStage(done);
  }

  override showDialogue(
    lineId: number,
    choices: readonly number[],
    action: string,
    onAnswer: (line: number) => void,
  ): void {
    this.hud.playDialogue(lineId, choices, action, onAnswer);
  }

  override setFullBlackOpacity(from: number, to: number, seconds: number): void {
    this.hud.setFullBlackOpacity(from, to, seconds);
  }

  override setBlackOpacity(from: number, to: number, seconds: number): void {
    this.hud.setBlackOpacity(from, to, seconds);
  }

  override setChapterNameOpacity(lineId: number, to: number, seconds: number): void {
    this.hud.setChapterNameOpacity(lineId, to, seconds);
  }

  /**
   * Only empties the tree. StoryMain ends the story afterwards, so the end is reported in one
   * place.
   */
  override skip(): void {
    this.clear();
  }

  override clear(): void {
    super.clear();
    this.behaviorTree.clear();
  }
}
