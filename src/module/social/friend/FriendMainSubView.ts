/*
 * Lets one view serve as each page of the friends window. `updateView` stores the kind of page and
 * redraws, and `getList` both supplies the rows and adapts the other elements, so the page type
 * must be set first. Changes in `FriendModule` lead to another redraw in the next frame. On the
 * friends page, that redraw is left out while the photo booth is busy, and the booth triggers it
 * afterwards. Taps send requests through `FriendProxy` or `FriendModule`, mostly with their
 * buttons locked until the answer.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ItemLO } from '#config/tables/item';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { createShareQuery } from '#core/sdk/createShareQuery';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { FriendRewardGiveType_Friend_Enum as Gift } from '#proxy/FriendProto';
import { POWER_ITEM } from '#rules/friend/friends';
import { helpHandler } from '../../common/help/helpHandler';
import { PlayerModule } from '../../player/PlayerModule';
import { PlayerModuleEventType } from '../../player/PlayerModuleEventType';
import { PhotoBooth } from './booth/PhotoBooth';
import { FriendCanRecordPanel } from './cans/FriendCanRecordPanel';
import { openCan } from './cans/openCan';
import { FriendEventType } from './FriendEventType';
import { FriendModule } from './FriendModule';
import { FriendProxy } from './FriendProxy';
import { FriendViewType } from './FriendViewType';
import { type FriendRow, rowsOfCans, rowsOfFriends, rowsOfPlayers } from './friendRows';
import { buyPower } from './power/buyPower';

/**
 * Elements and height of the bar at the bottom of each page. Pages without elements have only a narrow margin there.
 */
const BOTTOM_BARS: Readonly<Record<FriendViewType, { readonly parts: readonly string[]; readonly height: number }>> = {
  [FriendViewType.Friend]: { parts: ['btn_giftAll', 'friend_count'], height: 156 },
  [FriendViewType.Request]: { parts: ['btn_agreeAll', 'btn_regectAll'], height: 156 },
  [FriendViewType.Recommend]: { parts: ['btn_refresh', 'friend_count'], height: 176 },
  [FriendViewType.Can]: { parts: [], height: 20 },
  [FriendViewType.WxGame]: { parts: ['btn_addMe'], height: 156 },
  [FriendViewType.Pet]: { parts: [], height: 20 },
};

/**
 * Names each element of the bars once, although `friend_count` belongs to two pages. `getList`
 * goes through them to hide what the current page doesn't use.
 */
const BAR_ELEMENTS = [...new Set(Object.values(BOTTOM_BARS).flatMap(({ parts }) => parts))];

export interface FriendPageParams {
  readonly viewType: FriendViewType;
  /** Switches to the page with recommended friends. */
  readonly findFriends?: () => void;
}

/** A page of the friends window: a list of players, or of the cans that players own. */
@RefClass
export class FriendMainSubView extends BaseView<FriendPageParams> {
  override readonly skinName = 'friend/prefabs/friendMainSubView';
  /**
   * Decides which rows and elements `getList` shows. It changes only in `updateView`.
   */
  private pageType = FriendViewType.Friend;
  private findFriends: FriendPageParams['findFriends'];

  override initRunData(): void {
    this.sprite('img_liftIcon').source = ResPathUtils.getShuzhiPath(ItemLO.get(POWER_ITEM)?.icon ?? '');
  }

  override addEvents(): void {
    this.onTap('btn_giftAll', this.onBtnGiftAllTap);
    this.onTap('btn_agreeAll', () => this.answerAll(true));
    this.onTap('btn_regectAll', () => this.answerAll(false));
    this.onTap('btn_refresh', this.onBtnRefreshTap);
    this.onTap('record_btn', this.onBtnRecordTap);
    this.onTap('btn_add', buyPower);
    this.onTap('btn_help', helpHandler({ moduleId: Module.Friend }));
    this.onTap('btn_addMe', this.invite);
    // Reads the field at the time of the tap, because `updateView` sets it and may replace it
    // later. Without a function, the tap does nothing.
    this.onTap('btn_recommend', () => this.findFriends?.());
    this.onTap('gp_can0', this.openCan0);
    this.onTap('gp_can1', this.openCan1);
    this.onTap('gp_can2', this.openCan2);
    this.showNotice(NoticeType.Friend_Record, 'record_btn');
    this.listen(PlayerModule.Ins, PlayerModuleEventType.FriendshipUpdate, this.onNewFriend);
    // Makes up for the redraw that `onFriendsChange` leaves out while the booth is busy. Without
    // this, a new friend would be missing from the list after the photo.
    this.photoBooth.onPhotoShown = () => this.redraw();
    // Waiting for the next frame lets a `FriendshipUpdate` from the same frame reach the booth
    // first, whichever of the two events is dispatched earlier. `onFriendsChange` then sees
    // whether a photo is due.
    const updateNextFrame = () => this.runOnNextFrame(this.onFriendsChange);
    this.listen(FriendModule.Ins, FriendEventType.INFO_UPDATE, updateNextFrame);
    this.listen(FriendModule.Ins, FriendEventType.CAN_UPDATE, updateNextFrame);
  }

  override updateView({ viewType, findFriends }: FriendPageParams): void {
    this.pageType = viewType;
    this.findFriends = findFriends;
    // Must match the page type, because `onFriendsChange` relies on it to decide whether the booth
    // delays the redraw.
    this.photoBooth.isFriendsPage = viewType === FriendViewType.Friend;
    const { recommendList } = FriendModule.Ins;
    // Asks the server only if there are no recommendations yet. The page is drawn without rows for
    // now, and `INFO_UPDATE` redraws it when they arrive.
    if (viewType === FriendViewType.Recommend && !recommendList.length) FriendProxy.Ins.GetRecommendListRequest();
    // The same list component shows each page, so it would otherwise keep the scroll position of
    // the previous one.
    this.list.scrollToIndex(0);
    this.redraw();
  }

  /** Returns the rows of the current page. Also updates the page's other elements. */
  getList(): FriendRow[] {
    const { pageType } = this;
    const { parts, height } = BOTTOM_BARS[pageType];
    // Visits the elements of all pages, not only those of the current one, so that the buttons of
    // the previous page disappear.
    for (const name of BAR_ELEMENTS) this.node(name).active = parts.includes(name);
    this.node('img_di').active = parts.length > 0;
    this.node('img_di').height = height;
    this.node('gp_cans').active = pageType === FriendViewType.Can;
    this.node('gp_wx').active = pageType === FriendViewType.WxGame;
    const hasNoFriends = pageType === FriendViewType.Friend && FriendModule.Ins.friendList.length === 0;
    this.node('gp_alone').active = hasNoFriends;
    // Hides the list's own text for an empty list while `gp_alone` is visible, because `gp_alone` contains another
    // text.
    this.node('list_empty').renderable = !hasNoFriends;
    // The list and its background end where the bar begins: 176 above the lower edge for
    // recommendations, but only 20 for the cans.
    for (const name of ['list', 'ground']) this.component(name, Widget).bottom = height;
    // The grey effect marks buttons that have nothing to do at the moment. It is set on each
    // redraw, also while the button is hidden, so it is right as soon as its page appears.
    this.component('btn_giftAll', GrayEffect).enabled = !FriendModule.Ins.hasGifts();
    const hasRequests = FriendModule.Ins.hasRequestNotAgree();
    for (const name of ['btn_agreeAll', 'btn_regectAll']) this.component(name, GrayEffect).enabled = !hasRequests;
    const { friendList, friendLimit } = FriendModule.Ins;
    // Shows the number of friends and the limit, for example 12/50.
    this.label('lb_friendNum').string = `${friendList.length}/${friendLimit}`;
    if (pageType === FriendViewType.Friend) return rowsOfFriends();
    if (pageType === FriendViewType.Can) return rowsOfCans();
    // The pages `WxGame` and `Pet` get no rows from here.
    return pageType === FriendViewType.Request || pageType === FriendViewType.Recommend ? rowsOfPlayers(pageType) : [];
  }

  onBtnRefreshTap(): void {
    // `lockButton` locks at once and returns the function that unlocks. The button is therefore
    // locked before the request goes out, which prevents a second request by a quick double tap.
    FriendProxy.Ins.RefreshRecommendListRequest([], this.lockButton('btn_refresh'));
  }

  onBtnRecordTap(): void {
    UIMgr.Ins.open(FriendCanRecordPanel, UILayerType.View);
  }

  openCan0(): void {
    this.openCan(0);
  }

  openCan1(): void {
    this.openCan(1);
  }

  openCan2(): void {
    this.openCan(2);
  }

  private openCan(index: number): void {
    // The index is both the key of the can and the number in the name of its element, so 2 belongs
    // to `gp_can2`. If there is no can at this place, the tap has no effect.
    const can = FriendModule.Ins.selfCans.get(index);
    // Passes a function instead of locking here, so that `openCan` decides whether and when the
    // element is locked.
    if (can) openCan(can, () => this.lockButton(`gp_can${index}`));
  }

  private get list(): ScrollerListComponent {
    return this.component('list', ScrollerListComponent);
  }

  private get photoBooth(): PhotoBooth {
    return this.component('photo_booth', PhotoBooth);
  }

  /** Shows a photo of the new friend, except on the page of the cans, where the booth isn't visible. */
  private onNewFriend(_event: PlayerModuleEventType, [playerId]: [playerId: number]): void {
    // The event carries only the id. If the player isn't in the friend list or has no base info,
    // there is no photo.
    const { baseInfo } = FriendModule.Ins.getFriend(playerId) ?? {};
    if (baseInfo && this.pageType !== FriendViewType.Can) this.photoBooth.addPhoto(baseInfo);
  }

  /** Redraws the list. On the friends page, this happens only after the photo of a new friend has been shown. */
  private onFriendsChange(): void {
    // On other pages, a busy booth doesn't hold back the redraw.
    if (!this.photoBooth.isFriendsPage || !this.photoBooth.isBusy) this.redraw();
  }

  private redraw(): void {
    // Calls `getList` also for its effect on the bar, the counter and the grey buttons, so these
    // can't differ from the rows.
    this.list.dataProvider = this.getList();
  }

  private onBtnGiftAllTap(): void {
    FriendProxy.Ins.OperateFriendGoodsRequest(
      { friendId: 0, giveType: Gift.Heart },
      [],
      this.lockButton('btn_giftAll'),
    );
  }

  private answerAll(isAgreed: boolean): void {
    // Without open requests, neither answer makes sense, so a notice appears and the buttons stay
    // unlocked.
    if (!FriendModule.Ins.hasRequestNotAgree()) {
      PopMgr.Ins.showReason('还没有新的申请');
      return;
    }
    // Locks both buttons, whichever was tapped, because accepting and rejecting concern the same
    // requests. The callback below unlocks them together.
    const unlockFunctions = ['btn_agreeAll', 'btn_regectAll'].map((button) => this.lockButton(button));
    FriendModule.Ins.answerAll(isAgreed, () => {
      for (const unlockButton of unlockFunctions) unlockButton();
    });
  }

  /** Shares a link. Players who open the game with it send the player a friend request. */
  private invite(): void {
    // The id in the link tells the game whom to send the friend request to. It is 0 while the
    // player's info isn't loaded.
    const { playerId = 0 } = PlayerModule.Ins.playerInfo ?? {};
    SDKMgr.Ins.sdk.share({ title: '一起当元帅吧！', query: createShareQuery(ON_SHOW_DATA_TYPE.AddFriend, playerId) });
    // Sent right after the share call, without waiting to learn whether the player really shared
    // the link.
    FriendProxy.Ins.FakeFriendShareRequest();
  }
}
