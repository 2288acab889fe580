/*
 * Shows the candidates stored in FriendModule and a refresh button that doubles as a countdown.
 * The rows change when the module reports new pet data, while a timer redraws the button every
 * second. Button text, colour and the check on a tap all derive from secondsLeft, so they follow
 * the same rule.
 */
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
  override readonly skinName = 'friend/prefabs/friendPetFetchPanel';

  override initRunData(): void {
    // Stored players are shown again on opening without a request; only an empty list is fetched
    // automatically.
    if (FriendModule.Ins.petFetchPlayers.length === 0) FriendProxy.Ins.RefreshPetListRequest([]);
  }

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.onTap('btn_refresh', this.refresh);
    // Runs the whole update, because new data concerns the button's countdown as well as the rows.
    this.listen(FriendModule.Ins, FriendEventType.S_PET_INFO_UPDATE, this.updateView);
    this.runEvery(1, this.updateButton);
  }

  override updateView(): void {
    // Each entry is wrapped in the row shape that FriendPetFetchPanelItem reads, with the player
    // under `vo`.
    const rows = [...FriendModule.Ins.petFetchPlayers].map((vo): FetchRow => ({ viewType: 1, vo }));
    this.component('list', ScrollerListComponent).dataProvider = rows;
    this.updateButton();
  }

  /**
   * Whole seconds until a refresh is allowed, rounded up: 3.2 seconds after the last fetch, 1.8
   * remain and give 2. From 5 seconds on the result is zero or negative, which callers treat as
   * ready.
   */
  private get secondsLeft(): number {
    return Math.ceil(MIN_REQUEST_INTERVAL - (now() - FriendModule.Ins.petFetchTime));
  }

  private updateButton(): void {
    const { secondsLeft } = this;
    const button = this.component('btn_refresh', CommonButtonComponent);
    button.string = secondsLeft > 0 ? `${secondsLeft}s` : '刷 新';
    button.color = secondsLeft > 0 ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
  }

  /**
   * The limit is checked here again, since the gray colour set by updateButton is only a display
   * state.
   */
  private refresh(): void {
    const { secondsLeft } = this;
    if (secondsLeft > 0) PopMgr.Ins.showReason(`${secondsLeft}秒后可刷新`);
    else FriendProxy.Ins.RefreshPetListRequest([], this.lockButton('btn_refresh'));
  }
}
