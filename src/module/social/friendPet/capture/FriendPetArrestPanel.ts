/*
 * Draws the player's own figure, the power icon, the capture counter and the candidate rows, all
 * from shared modules. Counter and rows are read afresh from FriendPetModule whenever it raises
 * its events, so the requests sent here don't touch the view themselves. Opening the panel and
 * tapping the refresh button both measure the age of the list from selectPetListPullTime against
 * the same interval: opening skips the request silently while the list is fresh, whereas the
 * button tells the player how long to wait.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { MAX_DAILY_TIMES } from '#rules/friend/petCount';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { PlayerModule } from '../../../player/PlayerModule';
import { buyPower } from '../../friend/power/buyPower';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { now } from '../PetState';

/** Minimum seconds between two requests for the list of players. */
const MIN_REQUEST_INTERVAL = 5;

/** List of players who can be captured, below a scene with a cake as bait. */
@RefClass
export class FriendPetArrestPanel extends BasePanel {
  override readonly skinName = 'friendPet/prefabs/friendPetArrestPanel';
  override isOpaque = true;

  override initRunData(): void {
    const { type, code } = FriendPetModule.Ins.powerItem;
    // An item without a data entry gives an empty icon source instead of an error.
    this.sprite('powerIcon').source = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '';
    this.component('ambusher', RoleSpine).source = ResPathUtils.getCharacterPath(
      getPlayerFigure(PlayerModule.Ins.playerInfo),
    );
  }

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.onTap('refreshBtn', this.refresh);
    this.onTap('btn_add', buyPower);
    this.listen(FriendPetModule.Ins, Event.SelectPetListUpdate, this.showList);
    this.listen(FriendPetModule.Ins, Event.TimesInfoUpdate, this.showAttemptsLeft);
  }

  /** Requests the list again if it is old, because the players' roles change without a push. */
  override updateView(): void {
    // Counter and cached rows are drawn before any request, so the panel has content while the
    // answer is on its way.
    this.showAttemptsLeft();
    this.showList();
    if (now() - FriendPetModule.Ins.selectPetListPullTime >= MIN_REQUEST_INTERVAL)
      FriendPetProxy.Ins.SelectPetListRequest();
  }

  private showAttemptsLeft(): void {
    this.label('arrestTime').string = `${FriendPetModule.Ins.curArrestTimes}/${MAX_DAILY_TIMES.catchTimes}`;
  }

  private showList(): void {
    // The spread hands the list component an array of its own, so the module's collection isn't
    // shared with the view.
    this.component('list', ScrollerListComponent).dataProvider = [...FriendPetModule.Ins.selectPetList];
  }

  /**
   * Rounds the wait up, so the message doesn't show 0 while a tap is still refused: a list 3.4
   * seconds old leaves 1.6, shown as 2. At exactly 5 seconds nothing is left and the request goes
   * out.
   */
  private refresh(): void {
    const secondsLeft = MIN_REQUEST_INTERVAL - (now() - FriendPetModule.Ins.selectPetListPullTime);
    if (secondsLeft > 0) PopMgr.Ins.showReason(`${Math.ceil(secondsLeft)}秒后可刷新`);
    else FriendPetProxy.Ins.SelectPetListRequest([], this.lockButton('refreshBtn'));
  }
}
