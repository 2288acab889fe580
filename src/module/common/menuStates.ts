import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** A tab of the main menu, and the main screen that it opens. */
export class MenuState {
  constructor(
    readonly moduleId: Module,
    readonly text: string,
    /** Name of a picture in the menu's folder. */
    readonly icon: string,
    readonly viewName: string,
    /** Type of the tab's red dot. */
    readonly notice?: number,
  ) {}

  /** Whether the screen exists in this build. The menu leaves out tabs without a screen. */
  get hasScreen(): boolean {
    return JumpMgr.Ins.hasTarget(this.viewName);
  }

  /** Whether the screen is open and not covered by another main screen. */
  get isShown(): boolean {
    return UIMgr.Ins.isOpenAndShowed(this.viewName);
  }

  isLock(showTips = false): boolean {
    return !this.hasScreen || !UnlockMgr.Ins.checkPass(this.moduleId, showTips).allow;
  }

  open(): void {
    UIMgr.Ins.openByName(this.viewName, UILayerType.FullScreen);
  }
}

export const HeroMenuState = new MenuState(Module.Hero, '狗将', 'icon_hero', 'HeroMainView', NoticeType.HeroMenu);
export const EquipmentMenuState = new MenuState(
  Module.Equip,
  '装备',
  'icon_equip',
  'HeroEquipMainView',
  NoticeType.EquipmentMenu,
);
export const CampaignMenuState = new MenuState(Module.Risk, '冒险', 'icon_adventure', 'HangUpView');
export const CrystalMenuState = new MenuState(
  Module.CrystalTower,
  '水晶塔',
  'icon_tower',
  'CrystalTowerMainView',
  NoticeType.CrystalMenu,
);
export const BagMenuState = new MenuState(Module.Bag, '背包', 'icon_bag', 'BagView', NoticeType.bagItemRedpoint);

/** Tabs of the main menu, from left to right. */
export const menuStates: readonly MenuState[] = [
  HeroMenuState,
  EquipmentMenuState,
  CampaignMenuState,
  CrystalMenuState,
  BagMenuState,
];
