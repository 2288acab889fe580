import { AudioConfig } from '#define/AudioConfig';
import type { ToyMachineType } from '#define/ToyMaker';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import { EColorType_Common_Enum as Color } from '#proxy/CommonProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyMachine: ToyMachine;
  }
}

enum MachineAnimation {
  Idle = 'daiji',
  Dive = 'zhuaqu',
  Search = 'sousuo',
  Give = 'chuqiu',
}

/**
 * Attachment names of the balls in the machine's skeleton, by slot index. The suffix for the colour is added to each
 * name.
 */
const BALL_ATTACHMENTS = { 21: 'zqiu0', 22: 'gqiu0', 23: 'cqiug0', 26: 'tx_0' } as const;
const DEFAULT_COLOR_SUFFIX = 6;

const COLOR_SUFFIXES: Readonly<Record<number, number>> = {
  [Color.EColorTypeBlue]: 1,
  [Color.EColorTypePurple]: 2,
  [Color.EColorTypeOrange]: 3,
  [Color.EColorTypeRed]: 4,
  [Color.EColorTypeLegend]: 5,
};

/** Seconds between the ball's opening and the call of `onDone`. */
const REVEAL_DELAY = 0.2;

/** Claw machine in the shape of a dog, with the toys in its head. */
@RefClass
export class ToyMachine extends BaseComponent {
  spBg: GameSpine | null = null;
  /** Animation of the token that flies into the dog's mouth. */
  spEffect: GameSpine | null = null;
  /** Animation of the ball that opens on the dog's tongue. */
  popSpine: GameSpine | null = null;

  /** Gives out the prize. Called when the claw has finished its dive. */
  private givePrize: (() => void) | null = null;
  private onDone: () => void = () => {};

  override onLoad(): void {
    this.spBg?.setCompleteListener(({ name }) => this.onAnimationEnd(name));
    this.spBg?.setEventListener(() => this.openBall());
  }

  reset(): void {
    const { spBg, spEffect, popSpine } = this;
    this.givePrize = null;
    this.recolorBalls(DEFAULT_COLOR_SUFFIX);
    if (spEffect) spEffect.node.active = false;
    if (popSpine) popSpine.node.active = false;
    spBg?.play(MachineAnimation.Idle, true, true);
  }

  /** Starts the claw. `token` is the type of the token that the player inserts. Omit it for a free grab. */
  startGrab(token?: ToyMachineType): void {
    this.spBg?.play(MachineAnimation.Dive, false, true, 0.1);
    if (token) playOnce(this.spEffect, `toubi_${token}`);
    AudioMgr.Ins.playSound(AudioConfig.Coin);
  }

  /** Gives out the prize. Calls `reveal` before the claw opens, and `done` when the prize is visible. */
  give(reveal: () => void, done: () => void): void {
    this.onDone = done;
    this.givePrize = () => {
      this.givePrize = null;
      reveal();
      this.spBg?.play(MachineAnimation.Give, false, true);
      AudioMgr.Ins.playSound(AudioConfig.Unlock);
    };
    if (this.spBg?.action !== MachineAnimation.Dive) this.givePrize();
  }

  /** Gives all balls in the machine the colour of a quality. */
  colorBalls(color: number): void {
    this.recolorBalls(COLOR_SUFFIXES[color] ?? 1);
  }

  private recolorBalls(suffix: number): void {
    for (const [slot, prefix] of Object.entries(BALL_ATTACHMENTS)) {
      this.spBg?.findSlot(Number(slot))?.replaceAttachment(prefix + DEFAULT_COLOR_SUFFIX, prefix + suffix);
    }
  }

  private onAnimationEnd(name: string): void {
    if (name !== MachineAnimation.Dive) return;
    if (this.givePrize) this.givePrize();
    else this.spBg?.play(MachineAnimation.Search, true, true);
  }

  private openBall(): void {
    playOnce(this.popSpine, 'kaiqiu');
    this.runLater(REVEAL_DELAY, () => this.onDone());
  }
}

function playOnce(spine: GameSpine | null, name: string): void {
  if (!spine) return;
  spine.node.active = true;
  spine.play(name, false, true);
}
