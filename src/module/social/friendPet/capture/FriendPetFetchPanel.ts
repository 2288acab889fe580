import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { FriendEventType } from '../../friend/FriendEventType';
import { FriendModule } from '../../friend/FriendModule';
import { FriendProxy } from '../../friend/FriendProxy';
import { now } from '../PetState';
import type { FetchRow } from './FriendPetFetchPanelItem';

/** Minimum seconds between two requests for the list of players. */
const MIN_REQUEST_INTERVAL = 5;

/** List of players who can be captured. The fight starts at once, without showing the other team first. */
@RefClass
export class FriendPetFetchPanel extends BasePanel {
  override skinName = 'friend/prefabs/friendPetFetchPanel';

  override initRunData(): void {
    if (FriendModule.Ins.petFetchPlayers.length === 0) FriendProxy.Ins.RefreshPetListRequest([]);
  }

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.onTap('btn_refresh', this.refresh);
    this.listen(FriendModule.Ins, FriendEventType.S_PET_INFO_UPDATE, this.updateView);
    this.every(1, this.showButton);
  }

  override updateView(): void {
    const rows = [...FriendModule.Ins.petFetchPlayers].map((vo): FetchRow => ({ viewType: 1, vo }));
    this.component('list', ScrollerListComponent).dataProvider = rows;
    this.showButton();
  }

  private get secondsLeft(): number {
    return Math.ceil(MIN_REQUEST_INTERVAL - (now() - FriendModule.Ins.petFetchTime));
  }

  private showButton(): void {
    const { secondsLeft: left } = this;
    const button = this.component('btn_refresh', CommonButtonComponent);
    button.string = left > 0 ? `${left}s` : '刷 新';
    button.color = left > 0 ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
  }

  private refresh(): void {
    const { secondsLeft: left } = this;
    if (left > 0) PopMgr.Ins.showReason(`${left}秒后可刷新`);
    else FriendProxy.Ins.RefreshPetListRequest([], this.lockButton('btn_refresh'));
  }
}
