import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { EActivityType_Activity_Enum as Activity } from '#define/Activity';
import { ACTIVITY_ENTRANCE, ACTIVITY_ENTRANCE_MODULE } from '#define/Entrance';
import { PerformType } from '#define/PerformType';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { activities, isInGuild, openShop } from './neighbours';
import * as offers from './offers';

export enum BUTTON_TYPE {
  ICON_WITH_TIME,
  ICON,
  LEFT_BOTTOM,
}

/** A hub button of the home screen. */
export interface MainBtn {
  readonly icon: string;
  readonly buttonType: BUTTON_TYPE;
  readonly label?: string;
  /** The red dot that it follows. */
  readonly noticeType?: number;
  /** It shows once this module is unlocked. */
  readonly unlockModule?: Module;
  /** What it leads to: a module, or the name of a class. A button that leads nowhere stays hidden. */
  readonly target?: string | Module;
  /** Whether there is something behind it now; always, without it. */
  readonly isOpenFunc?: () => boolean;
  readonly clickFunc: () => void;
  /** Seconds left. */
  readonly timerFunc?: () => number;
}

const { ICON_WITH_TIME, ICON, LEFT_BOTTOM } = BUTTON_TYPE;
const { FIX, CYCLE, NATIONALDAY } = ACTIVITY_ENTRANCE;

const picture = (name: string): string => `hangup/ui/${name}`;

const toView = (target: string, data?: unknown) => ({
  target,
  clickFunc: () => void UIMgr.Ins.openByName(target, UILayerType.View, data),
});

const toActivity = (code: Activity, data?: unknown) => ({
  clickFunc: () => activities().openViewByCode(code, data),
});

const toEntrance = (entrance: number) => ({
  ...toView('ActEntranceView', { entrance }),
  unlockModule: ACTIVITY_ENTRANCE_MODULE[entrance],
  isOpenFunc: () => activities().getActivityImgByEntrance(entrance).length > 0,
});

const isOn = (type: PerformType) => () => Boolean(SDKMgr.Ins.getPerformConfig(type, false));
const isAllowed = (moduleId: Module) => () => !SDKMgr.Ins.isModuleBlock(moduleId);
const guildView = () => (isInGuild() ? 'GuildMainView' : 'GuildApplicationView');

const buttons = {
  CYCLE_ACTIVITY: {
    icon: picture('common_icon_xshd'),
    buttonType: ICON_WITH_TIME,
    noticeType: NoticeType.Limit_Activities,
    ...toEntrance(CYCLE),
  },
  FIX_ACTIVITY: {
    icon: picture('common_icon_thhd'),
    buttonType: ICON_WITH_TIME,
    noticeType: NoticeType.ACTIVITY_ERANCE[FIX],
    ...toEntrance(FIX),
  },
  ACTIVITY_USER_NAME_RECHARGE: {
    icon: picture('common_icon_zgfw'),
    buttonType: ICON_WITH_TIME,
    label: '尊享活动',
    noticeType: NoticeType.makeActivityType(Activity.UserNameRecharge),
    isOpenFunc: offers.hasNamedRecharge,
    ...toActivity(Activity.UserNameRecharge),
  },
  FIRST_RECHARGE: {
    icon: picture('common_icon_sccz'),
    buttonType: ICON_WITH_TIME,
    noticeType: NoticeType.makeActivityType(Activity.FirstRecharge),
    isOpenFunc: offers.hasFirstRecharge,
    ...toActivity(Activity.FirstRecharge, { activityCode: Activity.FirstRecharge }),
  },
  MAIL: {
    icon: picture('common_icon_youjian'),
    buttonType: LEFT_BOTTOM,
    label: '邮件',
    noticeType: NoticeType.MailMain,
    unlockModule: Module.Mail,
    ...toView('MailMainPanel'),
  },
  FRIEND: {
    icon: picture('common_icon_haoyou'),
    buttonType: LEFT_BOTTOM,
    label: '好友',
    noticeType: NoticeType.Friend,
    unlockModule: Module.Friend,
    ...toView('FriendView'),
  },
  TASK: {
    icon: picture('common_icon_renwu'),
    buttonType: ICON,
    label: '任务',
    noticeType: NoticeType.Task_Main,
    unlockModule: Module.Task,
    isOpenFunc: isAllowed(Module.Task),
    ...toView('TaskView'),
  },
  RANK: {
    icon: picture('common_icon_paihang'),
    buttonType: LEFT_BOTTOM,
    label: '排行榜',
    unlockModule: Module.Ranking,
    ...toView('CommonRankAndRewardPanel', { configName: 'GuajiRankView' }),
  },
  ToyMaker: {
    icon: picture('common_icon_wanju'),
    buttonType: LEFT_BOTTOM,
    label: '玩具机',
    noticeType: NoticeType.LivingRoomMenu,
    unlockModule: Module.ToyMaker,
    ...toView('ToyMakerView'),
  },
  Shop: {
    icon: picture('common_icon_heishi'),
    buttonType: LEFT_BOTTOM,
    label: '黑市',
    noticeType: NoticeType.SHOP_ShopTypeRefresh,
    unlockModule: Module.ShopMystical,
    target: 'ShopMgr',
    clickFunc: () => openShop(Shop.ShopTypeRefresh),
  },
  Gacha: {
    icon: picture('common_icon_zhaomu'),
    buttonType: LEFT_BOTTOM,
    label: '招募',
    noticeType: NoticeType.gashapon,
    unlockModule: Module.HeroGaCha,
    isOpenFunc: isAllowed(Module.HeroGaCha),
    target: Module.HeroGaCha,
    clickFunc: () => void JumpMgr.Ins.jumpTo(Module.HeroGaCha),
  },
  Guild: {
    icon: picture('common_icon_gonghui'),
    buttonType: LEFT_BOTTOM,
    label: '联盟',
    noticeType: NoticeType.GuildMain,
    unlockModule: Module.Guild,
    isOpenFunc: () => JumpMgr.Ins.hasTarget(guildView()),
    clickFunc: () => void UIMgr.Ins.openByName(guildView(), UILayerType.View),
  },
  Activity2: {
    icon: picture('common_icon_sccz'),
    buttonType: ICON_WITH_TIME,
    label: '首充特惠',
    isOpenFunc: offers.hasCareerGift,
    ...toActivity(Activity.CareerGift),
  },
  Activity345: {
    icon: picture('common_icon_scrk'),
    buttonType: ICON_WITH_TIME,
    label: '首次充值',
    noticeType: NoticeType.makeActivityType(Activity.Newfirstrecharge),
    isOpenFunc: offers.hasNewFirstRecharge,
    ...toActivity(Activity.Newfirstrecharge),
  },
  Activity334: {
    icon: picture('common_icon_xslh'),
    buttonType: ICON_WITH_TIME,
    isOpenFunc: offers.hasPassGift,
    timerFunc: offers.timeLeft(Activity.PassGift),
    ...toActivity(Activity.PassGift),
  },
  Activity32: {
    icon: picture('common_icon_xylb'),
    buttonType: ICON_WITH_TIME,
    label: '幸运礼包',
    isOpenFunc: offers.isOpen(Activity.NoRechargeGift),
    timerFunc: offers.luckyGiftTime,
    ...toActivity(Activity.NoRechargeGift),
  },
  Activity12: {
    icon: picture('common_icon_qrqd'),
    buttonType: ICON_WITH_TIME,
    noticeType: NoticeType.makeActivityType(Activity.SevenLoginDay),
    isOpenFunc: offers.hasLoginTask,
    ...toActivity(Activity.SevenLoginDay),
  },
  Activity5: {
    icon: picture('common_icon_tgzl'),
    buttonType: ICON_WITH_TIME,
    noticeType: NoticeType.Act5_Entrance,
    isOpenFunc: offers.isOpen(Activity.HangUpSystemWarOrder),
    timerFunc: offers.timeLeft(Activity.HangUpSystemWarOrder),
    ...toActivity(Activity.HangUpSystemWarOrder),
  },
  ActivityMidAutumn: {
    icon: picture('common_icon_zqjj'),
    buttonType: ICON_WITH_TIME,
    label: '中秋佳节',
    noticeType: NoticeType.ACT_MIDAUTUMN_ENTRANCE,
    unlockModule: Module.Activity,
    isOpenFunc: offers.isOpen(Activity.CutDownTrees),
    timerFunc: offers.timeLeft(Activity.CutDownTrees),
    ...toView('ActMidAutumnEntrance'),
  },
  NationalDayActivity: {
    icon: picture('common_icon_hqsyy'),
    buttonType: ICON_WITH_TIME,
    label: '双11狂欢',
    noticeType: NoticeType.ACTIVITY_ERANCE[NATIONALDAY],
    timerFunc: offers.timeLeft(Activity.HitWatermelon),
    ...toEntrance(NATIONALDAY),
  },
  FriendPet: {
    icon: picture('common_icon_mengchong'),
    buttonType: LEFT_BOTTOM,
    label: '萌宠',
    noticeType: NoticeType.FriendPet,
    unlockModule: Module.FriendPet,
    ...toView('FriendPetMainPanel'),
  },
  Activity341: {
    icon: picture('common_icon_mrth'),
    buttonType: ICON_WITH_TIME,
    label: '每日特惠',
    unlockModule: Module.Activity,
    isOpenFunc: offers.hasSmallGift,
    timerFunc: offers.timeLeft(Activity.SmallGift),
    ...toActivity(Activity.SmallGift),
  },
  CommunityWelfare: {
    icon: picture('common_icon_sqfl'),
    buttonType: ICON_WITH_TIME,
    label: '社区福利',
    noticeType: NoticeType.COMMUNITY_WELFARE_ENTRANCE,
    isOpenFunc: isOn(PerformType.CommunityWelfareEntrance),
    ...toView('CommunityWelfareEntrance'),
  },
  LiveSteam: {
    icon: picture('sq_icon_zhibo'),
    buttonType: ICON_WITH_TIME,
    label: '直播福利',
    noticeType: NoticeType.LIVE_STEAM_ENTRANCE,
    isOpenFunc: isOn(PerformType.LiveSteam),
    ...toView('GameLiveSteamEntrance'),
  },
  /** A picture that a host asks for; it leads nowhere. */
  MinGame: {
    icon: picture('common_icon_xkzt'),
    buttonType: ICON_WITH_TIME,
    label: '虚空之塔',
    isOpenFunc: () => Boolean(SDKMgr.Ins.getPerformConfig(PerformType.MinGame, '')),
    clickFunc: () => {},
  },
} satisfies Record<string, MainBtn>;

export type BTN_ID = keyof typeof buttons;

/** The index of the game's features, as the home screen shows them. */
export class MainBtnConfig {
  static readonly BTN_CONFIG: Readonly<Record<BTN_ID, MainBtn>> = buttons;

  static readonly BTN_PREFAB_BY_TYPE: Readonly<Record<BUTTON_TYPE, string>> = {
    [ICON_WITH_TIME]: 'hangup/prefabs/view/mainButton2',
    [ICON]: 'hangup/prefabs/view/mainButton',
    [LEFT_BOTTOM]: 'hangup/prefabs/view/mainButton',
  };

  static isShown(id: BTN_ID): boolean {
    const { unlockModule, target, isOpenFunc } = MainBtnConfig.BTN_CONFIG[id];
    if (target !== undefined && !JumpMgr.Ins.hasTarget(target)) return false;
    return UnlockMgr.Ins.checkPass(unlockModule).allow && (isOpenFunc?.() ?? true);
  }
}
