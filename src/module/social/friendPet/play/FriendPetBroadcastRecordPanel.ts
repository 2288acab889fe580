/*
 * Draws the public records and the player's own like counts from FriendPetModule. On opening it
 * asks the server for fresh records and at once shows what the module already holds; later module
 * events redraw the part they concern. A like changes the counts here, while the affected row
 * updates itself.
 */
import { MixedListComponent } from '#component/list/MixedListComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { PlayerHeadDataComponent } from '../../../player/head/PlayerHeadDataComponent';
import { PlayerModule } from '../../../player/PlayerModule';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';

/** Public records of all players' pets and masters. The first likes of each day are rewarded. */
@RefClass
export class FriendPetBroadcastRecordPanel extends BasePanel {
  override readonly skinName = 'friendPet/prefabs/friendPetBroadcastRecordPanel';

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.listen(FriendPetModule.Ins, Event.BroadcastListUpdate, this.showList);
    this.listen(FriendPetModule.Ins, Event.LikeCountInfoUpdate, this.showOwnLikes);
  }

  override updateView(): void {
    FriendPetProxy.Ins.GetBroadcastRecordsRequest();
    this.showOwnLikes();
    this.showList();
  }

  private showOwnLikes(): void {
    const { playerInfo: baseInfo } = PlayerModule.Ins;
    const { likeCountInfo, maxLikeRewardTimes } = FriendPetModule.Ins;
    // The counts may not have arrived yet when the panel opens, so missing ones are shown as 0.
    const { likedCount = 0, likeRewardCount = 0 } = likeCountInfo ?? {};
    this.component('playerHeadSelf', PlayerHeadDataComponent).data = { baseInfo };
    this.label('playerName').string = baseInfo?.name ?? '';
    this.label('playerFight').string = `战力:${NumberFormatUtils.formatNumStyle1(baseInfo?.fightCap ?? 0)}`;
    this.label('commendMyTimes').string = `获赞次数：${likedCount}`;
    this.label('commendOtherTimes').string = `点赞次数：${likeRewardCount}/${maxLikeRewardTimes}`;
  }

  /** Shows the records, newest first. */
  private showList(): void {
    // The list is copied first because sort works in place and the array belongs to the module.
    // Records without a time count as 0 and go last: times 5, none, 9 become 9, 5, none.
    const records = [...FriendPetModule.Ins.broadcastRecordList].sort((a, b) => (b.dt ?? 0) - (a.dt ?? 0));
    // Each record gets a wrapper object, in which the row can later swap the record for a newer
    // one.
    this.component('recordList', MixedListComponent).dataProvider = records.map((info) => ({ info }));
  }
}
