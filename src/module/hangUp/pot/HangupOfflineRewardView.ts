/*
 * Draws the pot from the info held by HangUpModule and keeps asking the server for newer info
 * until the pot is full. An info update redraws the rewards, time, limit and friend button
 * together, while a timer advances the clock in between without a request. Collecting sends the
 * request for the rewards and, if the player has left the toggle on, also asks for permission to
 * send messages. The toggle's choice outlives the view in the user cache.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ConstLO } from '#config/tables/constant';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { CmdType } from '#core/sdk/SDKMgrEvents';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { BasePanel } from '#core/view/BasePanel';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { TOGGLED_EVENT, Toggle } from '#engine/form/Toggle';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { HangUpSystemProxy } from '../HangUpSystemProxy';
import { findTimeLimitOffer, formatHours, getMaxPotSeconds } from './findTimeLimitOffer';
import { HangupBuyOfflineTimeView } from './HangupBuyOfflineTimeView';
import { HangupOfflineAddFriendView } from './HangupOfflineAddFriendView';

/** Seconds between two requests for the pot's content. The income also grows in steps of this length. */
const REQUEST_INTERVAL = 5;
/** Minimum number of cells. Empty ones show that there will be more rewards. */
const MIN_CELLS = 10;
const SUBSCRIPTION_KEY = 'HangupSubscription';

/** Shows the campaign's idle income, which the player can collect. */
@RefClass
export class HangupOfflineRewardView extends BasePanel {
  override readonly skinName = 'hangup/prefabs/view/hangupOfflineRewardView';

  /** The backdrop isn't part of the entrance animation, because it fades in by itself. */
  override get animatedNodes(): readonly Node[] {
    // Filters by node name, so renaming the backdrop in the prefab would bring it back into the
    // entrance animation.
    return super.animatedNodes.filter(({ name }) => name !== 'backdrop');
  }

  override init(root: Node): void {
    super.init(root);
    const { subscribeToggle } = this;
    // Saves each change at once, so the choice is kept even if the player closes the view without
    // collecting.
    subscribeToggle.node.on(TOGGLED_EVENT, () =>
      UserCacheMgr.Ins.saveBaseTypeData(SUBSCRIPTION_KEY, subscribeToggle.isChecked),
    );
  }

  override addEvents(): void {
    this.onTap('blueButton', this.collect);
    this.onTap('btn_buyTime', () => UIMgr.Ins.open(HangupBuyOfflineTimeView, UILayerType.View));
    this.onTap('btn_firendAdd', this.askFriends);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.InfoUpdate, this.updateInfo);
    // Updates the time limit when an activity has changed. The activity module dispatches `UpdateBtns` for this.
    this.listen(HangUpModule.Ins, HangUpModuleEventType.UpdateBtns, this.showLimit);
    this.runEvery(1, this.showTime);
    // A full pot gains nothing more, so the requests pause. They resume by themselves once the
    // limit rises or the pot is emptied, because the check runs at each interval.
    this.runEvery(REQUEST_INTERVAL, () => this.isFull || this.requestPotInfo());
  }

  override updateView(): void {
    const { subscribeToggle } = this;
    subscribeToggle.node.active = this.canSubscribe;
    // Only a missing entry counts as switched on. A saved false stays false, which it wouldn't
    // with a plain "or".
    subscribeToggle.isChecked = UserCacheMgr.Ins.getData<boolean>(SUBSCRIPTION_KEY) ?? true;
    this.updateInfo();
    // Comes after drawing the info at hand, so the view has content while the request is on its
    // way.
    this.requestPotInfo();
  }

  private updateInfo(): void {
    const { entites } = EntityDataLoader.Ins.getRewardList(HangUpModule.Ins.hangupInfo?.hangUpRewards ?? []);
    // Sorts a copy, because sort would reorder the loader's own list in place.
    const bestFirst = [...entites].sort((a, b) => b.color - a.color);
    // With 3 rewards this adds 7 empty cells. With 12 the difference is -2, and the lower bound of
    // 0 keeps the array constructor from throwing.
    const emptyCells = new Array<null>(Math.max(0, MIN_CELLS - bestFirst.length)).fill(null);
    this.component('ScrollView_reward', ScrollerListComponent).dataProvider = [...bestFirst, ...emptyCells];
    this.showTime();
    this.showLimit();
    this.showFriends();
  }

  private requestPotInfo(): void {
    HangUpSystemProxy.Ins.GetHangUpInfoRequest();
  }

  /** Seconds for which the pot has been filling. */
  private get secondsFilling(): number {
    // Without info the start counts as 0, which makes the result the whole server time.
    const { hangUpLGDt = 0 } = HangUpModule.Ins.hangupInfo ?? {};
    return TimerManager.Ins.getServerTime() - hangUpLGDt;
  }

  private get isFull(): boolean {
    // Compares with the current limit each time, so a bought extension or a helping friend can
    // turn a full pot into a filling one.
    return this.secondsFilling >= getMaxPotSeconds();
  }

  private showTime(): void {
    this.label('lb_caption').string = this.isFull ? '盆满钵满啦！' : '已累积产出：';
    // Stops the clock at the limit: 9000 seconds of filling with a limit of 7200 show as 7200.
    this.label('countdownLb').string = formatClock(Math.min(this.secondsFilling, getMaxPotSeconds()));
  }

  private showLimit(): void {
    this.label('lb_curTime').string = `当前上限 ${formatHours(getMaxPotSeconds())}`;
    this.node('btn_buyTime').active = findTimeLimitOffer() !== undefined;
  }

  private showFriends(): void {
    const { Ins } = SDKMgr;
    this.node('btn_firendAdd').active = Ins.sdk.supports('share') && Ins.isSwitchOn(PerformType.HangupFriendAdd, true);
    const helpers = HangUpModule.Ins.hangupInfo?.hangUpInviteList?.length ?? 0;
    const canInviteMore = helpers < (ConstLO.value('HangUpInviteMaxNum') ?? 0);
    // The dot needs both a free place and a friend view that hasn't been marked as shown. If the
    // maximum isn't configured it counts as 0, and there is no dot.
    this.node('img_friendDot').active = canInviteMore && !HangUpModule.Ins.isOfflineFriendViewShowed();
  }

  private askFriends(): void {
    UIMgr.Ins.open(HangupOfflineAddFriendView, UILayerType.View);
    // Has to precede showFriends, which reads this mark to remove the dot.
    HangUpModule.Ins.markOfflineFriendViewShowed();
    this.showFriends();
  }

  private collect(): void {
    // The panel closes through the callback of a successful reply, not on the tap itself.
    HangUpSystemProxy.Ins.GetHangUpRewardsRequest(
      [],
      GameMgr.Ins.reconnectOnTimeout(this.closeOnSuccess('blueButton')),
    );
    // Asks the host for messages if the player wants them. Hosts accept this command only directly after a tap.
    if (this.canSubscribe && this.subscribeToggle.isChecked) SDKMgr.Ins.sdk.cmd({ type: CmdType.SubscribeMessage });
  }

  /**
   * Decides both whether the toggle is visible and whether collect may ask, so a hidden toggle
   * that is still checked has no effect.
   */
  private get canSubscribe(): boolean {
    return SDKMgr.Ins.isSwitchOn(PerformType.SubscribeMessage);
  }

  private get subscribeToggle(): Toggle {
    return this.component('toggle_subscript', Toggle);
  }
}
