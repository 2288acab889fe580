/*
 * Lists the player's friends as possible helpers, with today's help counter above them. The two
 * parts are refreshed separately: a change of the counts redraws the counter, a change of the
 * friend data rebuilds the rows. Friends who can't be asked again stay in the list at its end, and
 * the row itself refuses the tap.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import { MAX_DAILY_TIMES } from '#rules/friend/petCount';
import { FriendEventType } from '../../friend/FriendEventType';
import { FriendModule } from '../../friend/FriendModule';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';

/** Friends who can fight the player's master, the strongest first. */
@RefClass
export class FriendPetAskHelpPanel extends BasePanel {
  override readonly skinName = 'friendPet/prefabs/friendPetAskHelpPanel';

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.listen(FriendPetModule.Ins, Event.TimesInfoUpdate, this.showTimes);
    this.listen(FriendModule.Ins, FriendEventType.INFO_UPDATE, this.showList);
  }

  override updateView(): void {
    const tabs = this.component('tabbar', TabBarComponent);
    // The bar has a single tab, which is selected at once and serves as a title; no handler is
    // attached to it here.
    tabs.setData([{ index: 0, text: '我的好友' }]);
    tabs.setIndex(0);
    this.showTimes();
    this.showList();
  }

  private showTimes(): void {
    this.label('helpTime').string = `${FriendPetModule.Ins.curAskHelpTimes}/${MAX_DAILY_TIMES.askHelpTimes}`;
  }

  /** Leaves out the master, and lists friends who have already helped today last. */
  private showList(): void {
    const { master } = FriendPetModule.Ins;
    // Yields 0 for a friend who can still be asked and 1 for one who can't, so that subtracting
    // two results sorts the available friends first.
    const hasHelped = ({ playerId = 0 }: BaseInfo) => Number(!FriendPetModule.Ins.canAskHelp(playerId));
    // An entry without baseInfo becomes an empty array, which flatMap removes, so the steps below
    // can rely on a value.
    const friends = [...FriendModule.Ins.friendList].flatMap(({ baseInfo }) => baseInfo ?? []);
    // Fighting strength decides only between friends with equal availability. With A (900, already
    // asked), B (500) and C (700), the order is C, B, A.
    this.component('list', ScrollerListComponent).dataProvider = friends
      .filter(({ playerId }) => playerId !== master?.baseInfo?.playerId)
      .sort((a, b) => hasHelped(a) - hasHelped(b) || (b.fightCap ?? 0) - (a.fightCap ?? 0))
      .map((playerInfo) => ({ playerInfo }));
  }
}
