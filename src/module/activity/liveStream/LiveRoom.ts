import { type EntityTriple, toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import type { GiftKey } from '#rules/activities/liveStream';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import './LiveCrew';
import type { LiveCrew } from './LiveCrew';
import { LiveStreamRecordBubbleMgr } from './LiveStreamRecordBubbleMgr';
import { GIFTS } from './liveGifts';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LiveRoom: LiveRoom;
  }
}

const STUDIO = 'ui_zhibojian_1';
/** Animations of the host: taking other goods, and noticing that the light is gone. */
const [TAKES, WONDERS] = ['huanhuo', 'tingdian'];

/** Positions of the goods in the host's paw and below the table. The durations in seconds match the paw's animation. */
const UP = { x: 100, y: 236 } as const;
const DOWN = { x: 86, y: 24 } as const;
const [SINK, REST, RISE] = [0.2, 0.08, 0.2];

/** Distance by which the carried goods move to the side, and seconds for each direction. */
const [AWAY, CARRY] = [900, 0.6];

/** The phone with the live stream, and the dogs that work around it. */
@RefClass
export class LiveRoom extends BaseComponent {
  host: RoleSpine | null = null;
  studio: GameSpine | null = null;
  held: Node | null = null;
  goods: GameSprite | null = null;
  phone: Node | null = null;
  crew: LiveCrew | null = null;
  gift: GameSpine | null = null;
  /** Node with the goods that the dogs carry out and in. */
  load: Node | null = null;
  /** Replaces the goods while they are off the screen. */
  private swap: (() => void) | null = null;
  private isGiftShown = false;

  override onEnable(): void {
    this.host!.playAction(ROLE_ACTION.DJ);
    this.studio!.play(STUDIO, true, true);
    this.held!.setPosition(UP.x, UP.y);
    LiveStreamRecordBubbleMgr.Ins.open(this.phone!);
  }

  override onDisable(): void {
    tweens.stopTweensOf(this.held!);
    this.endRefresh();
    this.gift!.source = '';
    this.isGiftShown = false;
    LiveStreamRecordBubbleMgr.Ins.close();
  }

  /** The host puts down the old goods and holds up these. */
  present(goods: EntityTriple): void {
    const icon = EntityDataLoader.Ins.getDataLoader(toRecord(goods))?.icon ?? '';
    const { held } = this;
    tweens.stopTweensOf(held!);
    this.host!.playOnceAction(TAKES);
    tween(held!)
      .to(SINK, DOWN, { easing: 'inQuad' })
      .call(() => this.goods!.replace(icon))
      .delay(REST)
      .to(RISE, UP, { easing: 'outBack' })
      .start();
  }

  /** The dogs carry the old goods out and new ones in. `replaceGoods` is called while none are visible. */
  refresh(swap: () => void): void {
    this.endRefresh();
    tweens.stopTweensOf(this.held!);
    this.swap = swap;
    this.crew!.leave();
    this.host!.playAction(WONDERS);
    tween(this.held!).to(SINK, DOWN, { easing: 'inQuad' }).start();
    tween(this.load!)
      .delay(SINK)
      .to(CARRY, { x: -AWAY }, { easing: 'inQuad' })
      .call(() => this.exchange())
      .set({ x: AWAY })
      .to(CARRY, { x: 0 }, { easing: 'outCubic' })
      .call(() => {
        this.host!.playAction(ROLE_ACTION.DJ);
        this.crew!.comeBack();
      })
      .start();
  }

  /** Whether a gift effect is playing. */
  get hasGift(): boolean {
    return this.isGiftShown;
  }

  /** Plays a gift effect. It replaces a running one. */
  playGift(key: GiftKey): void {
    const { effect, sound } = GIFTS[key];
    const { gift } = this;
    gift!.replace(`activity/ui/liveStreaming_act/spine/${effect}`);
    gift!.play(effect, false, true);
    AudioMgr.Ins.playSound(sound);
    this.isGiftShown = true;
    gift!.setCompleteListener(() => {
      this.isGiftShown = false;
    });
  }

  private exchange(): void {
    const { swap } = this;
    this.swap = null;
    swap?.();
  }

  /** Ends the change of goods. The new ones appear even if the animation was interrupted. */
  private endRefresh(): void {
    tweens.stopTweensOf(this.load!);
    this.load!.x = 0;
    this.exchange();
  }
}
