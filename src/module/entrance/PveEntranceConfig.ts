import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { EntranceEntry } from './EntranceConfigInterface';
import { canyonInfo, championInfo, dailyFortressInfo, seasonArenaInfo, trialBossInfo } from './openInfos';

type EntranceOptions = Omit<EntranceEntry, 'clickFun' | 'isBlock'> &
  Partial<EntranceEntry> & {
    /** Data to open the mode's screen with. */
    data?: unknown;
  };

const createEntrance = ({ data, ...mode }: EntranceOptions): EntranceEntry => ({
  clickFun: () => {
    const { target } = mode;
    // Doesn't close the list, because the list closes by itself when the mode's screen has slid in.
    if (typeof target === 'string') UIMgr.Ins.openByName(target, UILayerType.FullScreen, data);
    else JumpMgr.Ins.jumpTo(target);
  },
  isBlock: () => SDKMgr.Ins.isModuleBlock(mode.moduleId),
  ...mode,
});

const challengeModes = [
  createEntrance({
    moduleId: Module.Champion,
    playName: '荣耀之塔',
    bg: 'entrance/ui/wf_img_fuben1',
    noticeType: NoticeType.Champion,
    battleType: [Battle.EBattleTypeChampion],
    priority: 1,
    target: 'ChampionView',
    getOpenInfo: championInfo,
  }),
  createEntrance({
    moduleId: Module.SeasonArena,
    playName: '竞技赛',
    bg: 'entrance/ui/wf_img_fuben2',
    noticeType: NoticeType.ArenaMain,
    battleType: [Battle.EBattleTypeSeasonArena, Battle.EBattleTypeServerArena],
    priority: 1,
    target: 'SeasonArenaMainView',
    getOpenInfo: seasonArenaInfo,
  }),
  createEntrance({
    moduleId: Module.TrialBoss,
    playName: '野外BOSS',
    bg: 'entrance/ui/wf_img_fuben3',
    noticeType: NoticeType.trailBoss,
    battleType: [Battle.EBattleTypeTrialBoss, Battle.EBattleTypeServerBoss],
    priority: 1,
    target: 'TrialBossMainView',
    data: { module: Module.TrialBoss },
    getOpenInfo: trialBossInfo,
    isBlock: () => false,
  }),
  createEntrance({
    moduleId: Module.DailyFortress,
    playName: '梦境挑战',
    bg: 'entrance/ui/wf_img_fuben4',
    noticeType: NoticeType.DailyFortress,
    battleType: [Battle.EBattleTypeDailyFortress],
    priority: 2,
    target: 'DailyFortressMainView',
    getOpenInfo: dailyFortressInfo,
  }),
  createEntrance({
    moduleId: Module.Canyon,
    playName: '峡谷守卫战',
    bg: 'entrance/ui/wf_img_fuben5',
    noticeType: NoticeType.Canyon,
    battleType: [Battle.EBattleTypeCanyon],
    priority: 2,
    target: Module.Canyon,
    getOpenInfo: canyonInfo,
  }),
];

/** The challenge modes. A mode is only offered if its screen exists. */
export class PveEntranceConfig {
  /** Entries by module. */
  static readonly ENTRANCE_CONFIG: Readonly<Record<number, EntranceEntry>> = Object.fromEntries(
    challengeModes.map((entry) => [entry.moduleId, entry]),
  );

  /** The modes that the player can see. */
  static get visibleEntries(): EntranceEntry[] {
    return challengeModes.filter(({ target, isBlock }) => JumpMgr.Ins.hasTarget(target) && !isBlock());
  }
}
