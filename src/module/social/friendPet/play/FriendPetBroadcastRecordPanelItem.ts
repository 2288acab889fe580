/*
 * Turns one public record into the values of a list row and sends the player's like. The
 * interaction's type decides which role acted, and that role supplies the head, badge and name.
 * After a like, the row looks up its record in the module again by uuid and redraws only if it
 * finds a different object.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { FriendPetInteractLO } from '#config/tables/friend';
import { formatDateTime } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { escapeMarkup } from '#engine/text/markup';
import type { BroadcastRecord_FriendPet_S2C as PublicRecord } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { ROLE_BADGES } from '../capture/roleBadges';
import { FriendPetModuleEventType as Event, RecordWatchIdentity } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { FriendPetUtil, SENTENCE_STYLES } from '../FriendPetUtil';
import { ownId } from '../PetState';

/**
 * Adds this row to the engine's component type map, so that its name is known to the type checker.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetBroadcastRecordPanelItem: FriendPetBroadcastRecordPanelItem;
  }
}

/** A public record with its likes. */
@RefClass
export class FriendPetBroadcastRecordPanelItem extends ListItemRenderComponent<{ info: PublicRecord }> {
  override onEnable(): void {
    this.listen(FriendPetModule.Ins, Event.LikeCountInfoUpdate, this.onLike);
  }

  playerHead() {
    return { data: { baseInfo: this.actor } };
  }

  identityImg() {
    return { source: ROLE_BADGES[this.role] };
  }

  itemName() {
    return { string: this.actor?.name ?? '' };
  }

  recordTxt() {
    return { string: FriendPetUtil.getRecordSentence(this.info, SENTENCE_STYLES.record, RecordWatchIdentity.Other) };
  }

  timeTxt() {
    return { string: formatDateTime(this.info.dt ?? 0) };
  }

  /**
   * The icon variant 2 marks a record that the player has already liked, 1 one that can still be
   * liked.
   */
  commendImg() {
    return { source: `friendPet/ui/auto/mengchong_icon_zan${this.info.isLiked ? 2 : 1}` };
  }

  commendTImes() {
    return { string: String(this.info.likeNum ?? 0) };
  }

  commendInfoGroup() {
    return { active: (this.info.likers?.length ?? 0) > 0 };
  }

  /**
   * The server may name fewer likers than there are likes. Likers A and B with likeNum 5 give
   * 'A、B等5人'; with likeNum 2 they give 'A、B'. Names are escaped so that markup characters in them
   * are shown as text.
   */
  commendTxt() {
    const { likers = [], likeNum = 0 } = this.info;
    const names = [...likers].map(escapeMarkup).join('、');
    return { string: likeNum > [...likers].length ? `${names}等${likeNum}人` : names };
  }

  like(): void {
    // An earlier like is reported first, then a record in which the player is the pet or the
    // master. Otherwise the request goes out with the button locked.
    const { uuid, isLiked, pet, master } = this.info;
    if (isLiked) PopMgr.Ins.showReason('已经点过赞了');
    else if ([pet?.playerId, master?.playerId].includes(ownId())) PopMgr.Ins.showReason('不能给自己点赞');
    else FriendPetProxy.Ins.LikeRequest({ uuid }, [], this.lockButton('commendBtn'));
  }

  private get info(): PublicRecord {
    return this.data.info;
  }

  /**
   * An interaction that isn't in the table counts as the master's, so the row still has an actor
   * and a badge.
   */
  private get role(): Identity {
    return FriendPetInteractLO.get(this.info.id ?? 0)?.type ?? Identity.Master;
  }

  private get actor() {
    return this.role === Identity.Master ? this.info.master : this.info.pet;
  }

  /** Updates only this row after a like, so that the list keeps its scroll position. */
  private onLike(): void {
    const { info } = this;
    const newest = FriendPetModule.Ins.broadcastRecordList.find(({ uuid }) => uuid === info.uuid);
    // The event reaches every enabled row. Comparing object identity skips the rows whose record
    // wasn't replaced, so an update must put a new object into the module's list instead of
    // editing the old one.
    if (newest && newest !== info) {
      Object.assign(this.data, { info: newest });
      this.dataChanged();
    }
  }
}
