/*
 * Moves, turns and animates one actor of a story, which is either an animated character or a plain
 * picture. setUp has to come first, because it chooses the appearance and hands over the stage's
 * clock. Methods that take time start a tween or a speech bubble and return the duration in
 * seconds without waiting for it.
 */
import { StorySubLO } from '#config/tables/notice';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { type TweenGroup, tweens } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { IStoryRole, StagePoint } from '#rules/story/IStoryStage';
import type { StoryTalkComponent } from './StoryTalkComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryRole: StoryRole;
  }
}

const TURN_SECONDS = 0.16;

/** Character or object on the stage. */
@RefClass
export class StoryRole extends BaseComponent implements IStoryRole {
  /** Character and shadow, which turn together. */
  body!: Node;
  figure!: RoleSpine;
  thing!: GameSprite;
  talk_node!: StoryTalkComponent;
  private clock: TweenGroup = tweens;
  /**
   * Direction the actor faces or is turning to. It changes when a turn starts, not when it ends.
   */
  private isTurned = false;
  private moveTween: Tween | undefined;
  private turnTween: Tween | undefined;

  get x(): number {
    return this.node.x;
  }

  setUp(appearance: string, at: StagePoint, isTurned: boolean, clock: TweenGroup): void {
    this.clock = clock;
    // A slash marks the path of a picture: "a/b" is shown by the sprite as it stands, while "a" is
    // turned into a character path.
    const isPicture = appearance.includes('/');
    this.body.active = !isPicture;
    if (isPicture) this.thing.source = appearance;
    else this.figure.source = ResPathUtils.getCharacterPath(appearance);
    this.teleport(at);
    if (isTurned) this.setTurned(true, 0);
  }

  move(to: StagePoint, speed: number): number {
    const { node } = this;
    const [x, y] = to;
    // Duration from distance and speed: from (0, 0) to (30, 40) at speed 100 it is 50 / 100 = 0.5
    // seconds. The speed has to be greater than 0.
    const seconds = Math.hypot(x - node.x, y - node.y) / speed;
    // A purely vertical move keeps the current direction.
    if (x !== node.x) this.setTurned(x < node.x, TURN_SECONDS);
    this.figure.playAction(ROLE_ACTION.PB);
    this.moveTween?.stop();
    this.moveTween = tween(node)
      .to(seconds, { x, y })
      .call(() => this.figure.playAction(ROLE_ACTION.DJ))
      .start(this.clock);
    return seconds;
  }

  teleport([x, y]: StagePoint): void {
    // A tween that is still running would pull the actor away from the new position.
    this.moveTween?.stop();
    this.node.setPosition(x, y);
  }

  turnAround(): number {
    this.setTurned(!this.isTurned, TURN_SECONDS);
    return TURN_SECONDS;
  }

  playAction(action: string): void {
    this.figure.playOnceAction(action);
  }

  setVisible(isVisible: boolean): void {
    this.node.active = isVisible;
  }

  talk(lineId: number, seconds: number): number {
    const row = StorySubLO.get(lineId);
    // An unknown line takes no time, so 0 is returned.
    if (!row) return 0;
    this.talk_node.showLine(row, seconds, this.clock);
    return seconds;
  }

  /** Turns the character around by changing its horizontal scale. */
  private setTurned(isTurned: boolean, seconds: number): void {
    if (isTurned === this.isTurned) return;
    this.isTurned = isTurned;
    this.turnTween?.stop();
    // The width is taken from scaleY, because scaleX may be anywhere between the two sides during
    // a turn. With scaleY 0.8, the body ends at scaleX -0.8 or 0.8.
    this.turnTween = tween(this.body)
      .to(seconds, { scaleX: isTurned ? -this.body.scaleY : this.body.scaleY })
      .start(this.clock);
  }
}
