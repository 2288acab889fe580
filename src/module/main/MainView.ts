import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { CampaignMenuState, menuStates } from '../common/menuStates';
import { HangUpModule, HangUpModuleEventType } from '../hangUp/HangUpModule';
import { BottomMenuViewEventType } from './BottomMenuBaseSubBtn';
import { BottomMenuCampaignBtn } from './BottomMenuCampaignBtn';
import type { BottomMenuViewVo } from './BottomMenuViewVo';
import { MenuField } from './MenuField';

/** Height of the menu, including the button on its upper edge. */
const MENU_HEIGHT = 320;

/** Width of the divider between two tabs. */
const DIVIDER_WIDTH = 4;

/** The main menu at the lower edge of the screen. */
@RefClass
export class MainView extends BaseView<BottomMenuViewVo> {
  override readonly skinName = 'resources/prefabs/view/main/mainView';
  override useDefaultAnimation = false;

  private get menu(): TabBarComponent {
    return this.component('menu', TabBarComponent);
  }

  private get campaignBtn(): BottomMenuCampaignBtn {
    return this.component('campaign_btn', BottomMenuCampaignBtn);
  }

  /** Disables the touch blocker of this view, so that touches outside the menu reach the main screen behind it. */
  override init(root: Node): void {
    super.init(root);
    root.getComponent(BlockInput)!.enabled = false;
    this.menu.onItemSelectCallback = (moduleId) => this.openScreen(moduleId);
  }

  override addEvents(): void {
    this.listen(CommonModule.Ins, CommonModuleEventType.MainStateUpdate, this.updateSelection);
    this.listen(UIMgr.Ins, UIEventType.TweenPlayDone, this.showCampaignBtn);
    this.listen(UIMgr.Ins, UIEventType.Slide, (_, [screen]) =>
      this.slideMenu(screen instanceof BaseView && screen.hidesMenu),
    );
    const { BattleStart, BattleEnd } = HangUpModuleEventType;
    this.listen(HangUpModule.Ins, BattleStart, () => this.updateBossIcon(HangUpModule.Ins.isAtBoss));
    this.listen(HangUpModule.Ins, BattleEnd, () => this.updateBossIcon(false));
    this.listen(this.campaignBtn, BottomMenuViewEventType.Click, this.openCampaignScreen);
  }

  override updateView(): void {
    const statesInMenu = menuStates.filter(({ hasScreen }) => hasScreen);
    this.menu.currentIndex = CommonModule.Ins.state;
    this.menu.setData(statesInMenu.map((state) => new MenuField(state)));
    const width = this.menu.totalWidth / statesInMenu.length;
    // There is one divider fewer than tabs.
    this.component('dividers', ListView).dataProvider = statesInMenu.slice(1);
    const dividers = this.component('dividers', Arrangement);
    dividers.spacingX = width - DIVIDER_WIDTH;
    // Places the button at the upper right of its tab.
    this.campaignBtn.node.x = width * (statesInMenu.indexOf(CampaignMenuState) - statesInMenu.length / 2 + 0.5) + 64;
    this.showCampaignBtn();
  }

  private slideMenu(isHidden: boolean): void {
    tween(this.root!)
      .to(0.2, { y: isHidden ? -MENU_HEIGHT : 0 }, { easing: 'outCubic' })
      .start();
  }

  private updateSelection(): void {
    this.menu.currentIndex = CommonModule.Ins.state;
  }

  private updateBossIcon(hasBoss: boolean): void {
    for (const field of this.menu.data as readonly MenuField[]) {
      field.hasBoss = hasBoss && field.index === CampaignMenuState.moduleId;
    }
    this.updateSelection();
  }

  private showCampaignBtn(): void {
    this.campaignBtn.node.active = this.campaignBtn.isAvailable;
  }

  private openCampaignScreen(): void {
    CommonModule.Ins.openCampaignScreen(this.campaignBtn.viewName);
  }

  private openScreen(moduleId: number): void {
    const isOpen = menuStates.find((state) => state.moduleId === moduleId)?.isLock(true) === false;
    if (isOpen) CommonModule.Ins.switchMainState(moduleId);
    this.updateSelection();
  }
}
