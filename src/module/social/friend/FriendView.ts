import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { TabEntry } from '#component/tab/TabEntry';
import { AgentConfig } from '#core/agent/AgentConfig';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BasePanel } from '#core/view/BasePanel';
import type { BaseView } from '#core/view/BaseView';
import { PerformType } from '#define/PerformType';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { FriendMainSubView } from './FriendMainSubView';
import { FriendViewType } from './FriendViewType';

const PETS_VIEW = 'FriendPetMainPanel';
/** Elements that are hidden on the pets page, which has its own title and close button. */
const FRAME_ELEMENTS = ['tabs_place', 'title_group', 'btn_close'];

/** Friends window with pages for friends, cans, pets, recommendations and requests. */
@RefClass
export class FriendView extends BasePanel<FriendViewType | undefined> {
  override readonly skinName = 'friend/prefabs/friendView';
  override isOpaque = true;
  private currentPage: FriendViewType | undefined;
  private tabs: TabEntry[] = [];

  override initRunData(): void {
    this.currentPage = undefined;
    this.tabs = TABS.filter(({ isAvailable }) => isAvailable?.() ?? true).map(({ index, text, notice }) => ({
      index,
      notice,
      text: [...(typeof text === 'string' ? text : text())].join('\n'),
      background: ResPathUtils.getCommonTexturePath('common/common_img_weixuan'),
      backgroundSelected: ResPathUtils.getCommonTexturePath('common/common_img_xuanzhong'),
    }));
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  /** Opens the window at the given page. Links in other parts of the game can lead to any page. */
  override updateView(page = FriendViewType.Friend): void {
    this.tabBar.onItemSelectCallback = (index) => this.onTabSelect(index);
    this.tabBar.setData(this.tabs);
    this.tabBar.setIndex(page);
  }

  private get tabBar(): TabBarComponent {
    return this.component('tabbar', TabBarComponent);
  }

  private onTabSelect(index: FriendViewType): void {
    const { currentPage: previousPage = FriendViewType.Friend } = this;
    if (index === this.currentPage) return;
    if (!UnlockMgr.Ins.checkPass(PAGE_MODULES[index], true).allow) {
      this.tabBar.setIndex(previousPage);
      return;
    }
    this.currentPage = index;
    const pages = this.component('subViewContent', ViewStackComponent);
    const pets = ClassUtils.getClass<BaseView<object>>(PETS_VIEW);
    if (index === FriendViewType.Pet && pets)
      pages.open(pets, { leave: () => this.tabBar.setIndex(previousPage) }, () => this.showFrame(false));
    else {
      const findFriends = () => this.tabBar.setIndex(FriendViewType.Recommend);
      pages.open(FriendMainSubView, { viewType: index, findFriends }, () => this.showFrame(true));
    }
  }

  private showFrame(isVisible: boolean): void {
    for (const name of FRAME_ELEMENTS) this.node(name).active = isVisible;
  }
}

/**
 * Game module that a page belongs to. While the module is locked, a tap on the page's tab only shows when the module
 * unlocks.
 */
const PAGE_MODULES: Partial<Record<FriendViewType, Module>> = {
  [FriendViewType.Can]: Module.CaptureCan1,
  [FriendViewType.Pet]: Module.FriendPet,
};

interface PageTab {
  readonly index: FriendViewType;
  readonly text: string | (() => string);
  readonly notice?: number;
  readonly isAvailable?: () => boolean;
}

const TABS: readonly PageTab[] = [
  { index: FriendViewType.Friend, text: '我的好友', notice: NoticeType.Friend_Gift },
  { index: FriendViewType.Can, text: '抢罐头', notice: NoticeType.Friend_Can },
  {
    index: FriendViewType.Pet,
    text: '我的萌宠',
    notice: NoticeType.FriendPet,
    isAvailable: () => JumpMgr.Ins.hasTarget(PETS_VIEW),
  },
  { index: FriendViewType.Recommend, text: '推荐好友' },
  { index: FriendViewType.Request, text: '申请列表', notice: NoticeType.Friend_Request },
  {
    index: FriendViewType.WxGame,
    text: () => (AgentConfig.Ins.AGENT_CODE === 'qq_xyx' ? 'QQ好友' : '微信好友'),
    isAvailable: () => DeviceUtils.Ins.IsXyx && SDKMgr.Ins.isSwitchOn(PerformType.OneToOneShare),
  },
];
