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

const STUDIO_ANIMATION = 'ui_zhibojian_1';
/** Names of two animations of the host: one for taking other goods, and one for noticing that the light is gone. */
const [TAKE_GOODS_ACTION, LIGHT_GONE_ACTION] = ['huanhuo', 'tingdian'];

/** Position of the goods in the host's paw. */
const GOODS_UP = { x: 100, y: 236 } as const;
/** Position of the goods below the table. */
const GOODS_DOWN = { x: 86, y: 24 } as const;
/**
 * Seconds in which the host lowers the goods, changes them and raises them. The times match the animation of the paw.
 */
const [LOWER_TIME, CHANGE_TIME, RAISE_TIME] = [0.2, 0.08, 0.2];

/** `CARRY_DISTANCE` is how many pixels the dogs carry the goods to the side. Each way takes `CARRY_TIME` seconds. */
const [CARRY_DISTANCE, CARRY_TIME] = [900, 0.6];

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
  /** Callback that replaces the goods while they are off the screen. */
  private replaceGoods: (() => void) | null = null;
  private isGiftShown = false;

  override onEnable(): void {
    this.host!.playAction(ROLE_ACTION.DJ);
    this.studio!.play(STUDIO_ANIMATION, true, true);
    this.held!.setPosition(GOODS_UP.x, GOODS_UP.y);
    LiveStreamRecordBubbleMgr.Ins.open(this.phone!);
  }

  override onDisable(): void {
    tweens.stopTweensOf(this.held!);
    this.endRefresh();
    this.gift!.source = '';
    this.isGiftShown = false;
    LiveStreamRecordBubbleMgr.Ins.close();
  }

  /** The host puts down the old goods and holds up `goods`. */
  presentGoods(goods: EntityTriple): void {
    const icon = EntityDataLoader.Ins.getDataLoader(toRecord(goods))?.icon ?? '';
    const { held } = this;
    tweens.stopTweensOf(held!);
    this.host!.playOnceAction(TAKE_GOODS_ACTION);
    tween(held!)
      .to(LOWER_TIME, GOODS_DOWN, { easing: 'inQuad' })
      .call(() => this.goods!.replace(icon))
      .delay(CHANGE_TIME)
      .to(RAISE_TIME, GOODS_UP, { easing: 'outBack' })
      .start();
  }

  /** The dogs carry the old goods out and new ones in. `replaceGoods` is called while none are visible. */
  changeGoods(replaceGoods: () => void): void {
    this.endRefresh();
    tweens.stopTweensOf(this.held!);
    this.replaceGoods = replaceGoods;
    this.crew!.runOut();
    this.host!.playAction(LIGHT_GONE_ACTION);
    tween(this.held!).to(LOWER_TIME, GOODS_DOWN, { easing: 'inQuad' }).start();
    tween(this.load!)
      .delay(LOWER_TIME)
      .to(CARRY_TIME, { x: -CARRY_DISTANCE }, { easing: 'inQuad' })
      .call(() => this.runReplaceGoods())
      .set({ x: CARRY_DISTANCE })
      .to(CARRY_TIME, { x: 0 }, { easing: 'outCubic' })
      .call(() => {
        this.host!.playAction(ROLE_ACTION.DJ);
        this.crew!.runBack();
      })
      .start();
  }

  /** Whether a gift effect is playing. */
  get isGiftPlaying(): boolean {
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

  private runReplaceGoods(): void {
    const { replaceGoods } = this;
    this.replaceGoods = null;
    replaceGoods?.();
  }

  /** Ends the change of goods. The new ones appear even if the animation was interrupted. */
  private endRefresh(): void {
    tweens.stopTweensOf(this.load!);
    this.load!.x = 0;
    this.runReplaceGoods();
  }
}
