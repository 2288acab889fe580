import { type EntityTriple, toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import type { GiftKey } from '#rules/activities/liveStream';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { LiveStreamRecordBubbleMgr } from './LiveStreamRecordBubbleMgr';
import { GIFTS } from './liveGifts';

declare module '#engine/layout/Parts' {
  interface Parts {
    LiveRoom: LiveRoom;
  }
}

const STUDIO = 'ui_zhibojian_1';

/** The phone in which everything glitters, and those around it who make it glitter. */
@RefClass
export class LiveRoom extends BaseComponent {
  host: RoleSpine | null = null;
  studio: GameSpine | null = null;
  goods: GameSprite | null = null;
  gift: GameSpine | null = null;
  phone: Node | null = null;

  override onEnable(): void {
    this.host!.playAction(ROLE_ACTION.DJ);
    this.studio!.play(STUDIO, true, true);
    LiveStreamRecordBubbleMgr.Ins.open(this.phone!);
  }

  override onDisable(): void {
    this.gift!.source = '';
    LiveStreamRecordBubbleMgr.Ins.close();
  }

  /** The host holds it up. */
  present(goods: EntityTriple): void {
    this.goods!.replace(EntityDataLoader.Ins.getDataLoader(toRecord(goods))?.icon ?? '');
  }

  /** The crew carries the old goods out and new ones in; `swap` is called while nothing is to be seen. */
  refresh(swap: () => void): void {
    swap();
  }

  playGift(key: GiftKey): void {
    const { effect } = GIFTS[key];
    this.gift!.source = `activity/ui/liveStreaming_act/spine/${effect}`;
    this.gift!.play(effect, false, true);
  }
}
