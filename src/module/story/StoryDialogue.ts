import { StorySubLO } from '#config/tables/notice';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { nameColor } from '../common/nameColor';
import type { Typewriter } from './Typewriter';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryDialogue: StoryDialogue;
  }
}

/**
 * Horizontal distance of the speaker from the centre of the dialogue box, in pixels. The speaker stands at the left or
 * at the right.
 */
const SPEAKER_X = 208;
const TEXT_X = { left: -40, right: -308 };
/** Distance in pixels by which the dialogue box moves down when it is hidden. */
const HIDDEN_DEPTH = 640;
/** Distance by which the arrow moves up and down from its normal position, in pixels. */
const BOB_HEIGHT = 5;
const BOBS_PER_SECOND = 1.6;
/**
 * Seconds after which the dialogue continues without a tap, counted from the moment when the whole text is visible.
 * Otherwise a story could block the game for ever.
 */
const AUTO_CONTINUE_SECONDS = 20;

/** Dialogue box with a speaker. The player taps to continue. */
@RefClass
export class StoryDialogue extends BaseComponent {
  /** Touch area that covers the whole screen. */
  touch!: GameButton;
  lb_root!: Node;
  mode_parent!: Node;
  speaker!: RoleSpine;
  lb_nameA!: Label;
  lb_nameB!: Label;
  lb_content!: Typewriter;
  arrow_img!: Node;
  answers!: Node;
  private choiceIds: readonly number[] = [];
  /** Callback for the player's choice. Undefined unless the dialogue is waiting for the player. */
  private onAnswer: ((lineId: number) => void) | undefined;
  private elapsed = 0;
  private idleSeconds = 0;

  override onEnable(): void {
    this.listen(this.touch, BtnEventType.OnTouchTap, this.continueOnTap);
    this.answers.children.forEach((node, i) => {
      const button = node.getComponent(GameButton)!;
      this.listen(button, BtnEventType.OnTouchTap, () => this.finishLine(this.choiceIds[i]));
    });
  }

  override onDisable(): void {
    this.clear();
  }

  override update(dt: number): void {
    const isLineComplete = this.onAnswer !== undefined && this.lb_content.isDone;
    const hasChoices = this.choiceIds.length > 0;
    this.answers.active = isLineComplete && hasChoices;
    this.arrow_img.active = isLineComplete && !hasChoices;
    this.elapsed += dt;
    this.idleSeconds = isLineComplete ? this.idleSeconds + dt : 0;
    if (this.idleSeconds > AUTO_CONTINUE_SECONDS) this.finishLine(this.choiceIds[0] ?? 0);
    this.arrow_img.y = BOB_HEIGHT * Math.sin(2 * Math.PI * BOBS_PER_SECOND * this.elapsed);
  }

  show(lineId: number, choices: readonly number[], action: string, onAnswer: (line: number) => void): void {
    const row = StorySubLO.get(lineId);
    if (!row) {
      this.logError(`There is no story line ${lineId}.`);
      onAnswer(choices[0] ?? 0);
      return;
    }
    this.choiceIds = choices;
    this.onAnswer = onAnswer;
    choices.forEach((choice, i) => {
      this.answers.children[i].getComponentInChildren(Label)!.string = StorySubLO.get(choice)?.content ?? '';
    });
    this.slideIn();
    this.showSpeaker(row);
    if (action) this.speaker.playOnceAction(action);
    this.lb_content.write(row.content);
    if (row.voice) AudioMgr.Ins.playVoice(row.voice);
  }

  /** Hides the dialogue box. */
  clear(): void {
    this.onAnswer = undefined;
    this.lb_root.active = false;
    tweens.stopTweensOf(this.lb_root);
  }

  /** Shows the whole dialogue text on the first tap, and continues the story on the next tap. */
  private continueOnTap(): void {
    if (!this.lb_content.isDone) this.lb_content.finish();
    else if (this.choiceIds.length === 0) this.finishLine(0);
  }

  /**
   * Reports the player's choice and starts to hide the dialogue box. If the next dialogue text follows at once, the box
   * stays visible.
   */
  private finishLine(lineId: number): void {
    const { onAnswer, lb_root } = this;
    if (!onAnswer) return;
    this.onAnswer = undefined;
    tween(lb_root)
      .to(0.2, { y: -HIDDEN_DEPTH }, { easing: 'inQuad' })
      .call(() => {
        lb_root.active = false;
      })
      .start();
    onAnswer(lineId);
  }

  private slideIn(): void {
    const { lb_root } = this;
    tweens.stopTweensOf(lb_root);
    if (!lb_root.active) lb_root.y = -HIDDEN_DEPTH;
    lb_root.active = true;
    tween(lb_root).to(0.22, { y: 0 }, { easing: 'outCubic' }).start();
  }

  /** Shows the name and model of the speaker. A mirrored speaker looks left, so they stand at the right. */
  private showSpeaker({ npcName, npcUrl, quality, flipX }: StorySubLO): void {
    const { speaker, mode_parent, lb_nameA, lb_nameB } = this;
    const isRight = flipX === 1;
    const side = isRight ? 1 : -1;
    this.lb_content.node.x = isRight ? TEXT_X.right : TEXT_X.left;
    this.answers.x = -side * 150;
    lb_nameA.node.parent!.active = !isRight;
    lb_nameB.node.parent!.active = isRight;
    const name = isRight ? lb_nameB : lb_nameA;
    name.string = npcName;
    name.color = nameColor(quality);
    const source = ResPathUtils.getCharacterPath(npcUrl);
    if (source === speaker.source && isRight === speaker.isFlipX) return;
    speaker.replace(source);
    speaker.isFlipX = isRight;
    tweens.stopTweensOf(mode_parent);
    mode_parent.x = side * (SPEAKER_X + 260);
    tween(mode_parent)
      .to(0.24, { x: side * SPEAKER_X }, { easing: 'outBack' })
      .start();
  }
}
