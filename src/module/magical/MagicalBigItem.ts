/*
 * Draws one relic as an animated baby and plays its feeding scene. Assigning `data` sets the
 * pictures, stars, level text and the feeder's wearer, while enabling the component starts the
 * idle loop and the tap handler. `playEating` interrupts the idle loop and returns to it at the
 * end, by way of the burp if the level has risen. The tweens of all these animations are collected
 * in `runningTweens`, so that `stopAnimations` can end them and restore the resting pose.
 */
import type { HeroStarComponent } from '#component/item/HeroStarComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import type { MagicalFeeder } from './MagicalFeeder';
import { magicalRowOf } from './magicalData';
import './MagicalFeeder';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalBigItem: MagicalBigItem;
  }
}

type Mood = 'hungry' | 'wide' | 'chewing' | 'full';

/**
 * Keeps the sum of both scales at 2, so the body widens as it gets shorter: a ratio of 0.92 gives
 * scaleX 1.08 and scaleY 0.92.
 */
const getSqueezedScale = (ratio: number) => ({ scaleX: 2 - ratio, scaleY: ratio });
const picturePath = (name: string) => `magical/ui/${name}`;

/**
 * Shows a relic as a baby in a high chair. The back of the chair has the colour of the quality of the relic. The baby
 * bangs its fork until it is fed.
 */
@RefClass
export class MagicalBigItem extends BaseComponent {
  back: GameSprite | null = null;
  /** Node with the whole baby. Between animations, the scale of this node is 1, and the y position of `fist` is 0. */
  body: Node | null = null;
  baby: GameSprite | null = null;
  mood: GameSprite | null = null;
  mouth: Node | null = null;
  level: Label | null = null;
  stars: HeroStarComponent | null = null;
  touch: GameButton | null = null;
  fist: Node | null = null;
  feeder: MagicalFeeder | null = null;
  burp: Node | null = null;

  private magical: Magical | undefined;
  /**
   * Finished tweens stay in here too, until the next `stopAnimations` empties the list.
   */
  private readonly runningTweens: Tween[] = [];

  set data(magical: Magical) {
    const row = magicalRowOf(magical);
    this.magical = magical;
    // A relic without a config row gets the back of colour 1 and an empty baby picture.
    this.back?.replace(picturePath(`back_${row?.color ?? 1}`));
    this.baby?.replace(row ? picturePath(`baby/${row.icon}`) : '');
    this.stars?.setData(magical.starLevel ?? 0);
    if (this.level) this.level.string = `Lv.${magical.level ?? 1}`;
    if (this.feeder) this.feeder.wearer = magical.heroUuid;
  }

  override onEnable(): void {
    this.playIdle();
    if (this.touch) this.listen(this.touch, BtnEventType.OnTouchTap, this.showDetails);
  }

  override onDisable(): void {
    this.stopAnimations();
  }

  /**
   * Plays the feeding animation: the baby opens its mouth for `feedSeconds`, chews, and burps if its level has risen.
   */
  playEating(feedSeconds: number, hasLeveledUp: boolean, onDone: () => void): void {
    const { body } = this;
    // `onDone` runs only when the sequence below gets to its end: not without a body, and not if
    // the item is disabled midway.
    if (!body) return;
    this.stopAnimations();
    this.setMood('wide');
    // One chew, which the sequence below plays three times: 3 × 0.14 = 0.42 seconds.
    const chew = tween(body).to(0.07, getSqueezedScale(0.92)).to(0.07, getSqueezedScale(1.03));
    this.feeder?.feed(feedSeconds);
    this.startTween(
      tween(body)
        .to(feedSeconds, getSqueezedScale(1.06), { easing: 'outQuad' })
        .call(() => this.setMood('chewing'))
        .repeat(3, chew)
        .to(0.06, getSqueezedScale(1))
        .call(() => {
          if (hasLeveledUp) this.playLevelUp(body);
          else this.playIdle();
          // Doesn't wait for the level-up animation, which has only just started and lasts 0.98
          // seconds (0.14 + 0.24 + 0.6).
          onDone();
        }),
    );
  }

  private playLevelUp(body: Node): void {
    const { burp } = this;
    this.setMood('full');
    AudioMgr.Ins.playSound(AudioConfig.LevelUp);
    if (burp) {
      // Stays visible until `playIdle` calls `stopAnimations`, which hides it again.
      burp.active = true;
      burp.setScale(0.3, 0.3);
      this.startTween(tween(burp).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' }));
    }
    this.startTween(
      tween(body)
        .to(0.14, { scaleX: 1.18, scaleY: 1.18 }, { easing: 'outQuad' })
        .to(0.24, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' })
        .delay(0.6)
        .call(() => this.playIdle()),
    );
  }

  private playIdle(): void {
    this.stopAnimations();
    this.setMood('hungry');
    const { fist } = this;
    if (!fist) return;
    // One bang takes 0.22 seconds, so two bangs and the pause of 1.7 seconds make a loop of 2.14
    // seconds.
    const bangFist = tween(fist).to(0.12, { y: 14 }, { easing: 'outQuad' }).to(0.1, { y: 0 }, { easing: 'inQuad' });
    this.startTween(tween(fist).repeat(2, bangFist).delay(1.7).repeatForever());
  }

  private setMood(mood: Mood): void {
    this.mood?.replace(picturePath(`mood/${mood}`));
  }

  private startTween(animation: Tween<Node>): void {
    this.runningTweens.push(animation.start());
  }

  private stopAnimations(): void {
    // `splice(0)` empties the list as it hands over the tweens, so none is stopped twice. The
    // resets below are needed because a tween that is stopped midway leaves its node in between
    // two poses.
    for (const animation of this.runningTweens.splice(0)) animation.stop();
    this.body?.setScale(1, 1);
    if (this.fist) this.fist.y = 0;
    if (this.burp) this.burp.active = false;
  }

  private showDetails(): void {
    const { uuid } = this.magical ?? {};
    if (uuid) JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: uuid, notShowOperateBtn: true });
  }
}
