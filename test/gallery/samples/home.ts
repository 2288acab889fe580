/*
 * Builds a populated home screen by writing to the client's singletons and ends by starting a
 * sample fight. `setUpHome` creates heroes and the player, overrides the unlock, jump, button and
 * red dot checks, fills the world chat and sets the pot and the current stage. The overrides
 * replace shared functions and config values, and nothing here restores them afterwards.
 */
import { AgentConfig } from '#core/agent/AgentConfig';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { MainBtnConfig } from '#module/hangUp/home/MainBtnConfig';
import { PlayerModule } from '#module/player/PlayerModule';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';
import { playSampleFight } from './battle';
import { fillChatChannel } from './chat';

/** Buttons of an ordinary day. `?all=1` shows all buttons. */
const NORMAL_BUTTONS: readonly string[] = [
  ...['Activity2', 'Activity12', 'FIX_ACTIVITY', 'CYCLE_ACTIVITY', 'Activity341'],
  ...['TASK', 'MAIL', 'FRIEND', 'RANK', 'Shop', 'Gacha', 'ToyMaker', 'Guild'],
];
/**
 * `setUpHome` registers a check that returns true for each of these types, whatever the state of
 * the modules.
 */
const ACTIVE_RED_DOTS = [
  NoticeType.MailMain,
  NoticeType.Task_Main,
  NoticeType.gashapon,
  NoticeType.GuildMain,
  NoticeType.HangupAchievementRewards,
];

/**
 * Sets up the home screen with all features unlocked. `?pot=700` sets the seconds for which the pot has been collecting
 * rewards.
 */
function setUpHome(urlParams = new URLSearchParams()): void {
  createSampleHeroes();
  const baseInfo = {
    playerId: 100001,
    name: '阿黄元帅',
    level: 68,
    fightCap: 864_000,
    avatar: 'avatar/retriever_guard',
  };
  PlayerModule.Ins.onRequestPlayerInfo(baseInfo);
  // Only these two unlock types get a check that passes; other types keep the check they have.
  for (const unlockType of [Unlock.HangUpSection, Unlock.Level]) UnlockMgr.Ins.setCheck(unlockType, () => true);
  JumpMgr.Ins.hasTarget = () => true;
  AgentConfig.Ins.checkConfig.CloseWorldChat = 0;
  fillChatChannel(Channel.EChatChannelTypeWorld);
  // Tests only for the presence of `all`, so `?all=0` shows all buttons as well.
  MainBtnConfig.isShown = (id) => urlParams.has('all') || NORMAL_BUTTONS.includes(id);
  Object.assign(MainBtnConfig.BTN_CONFIG.CYCLE_ACTIVITY, { timerFunc: () => 20_530 });
  for (const id of ACTIVE_RED_DOTS) NoticeMgr.Ins.registerCB(id, () => true, setUpHome);
  // The start time lies the given seconds in the past. The default of 30,000 exceeds the limit of
  // 28,800 by 1,200 seconds, so the pot has passed its limit unless the URL sets a smaller number.
  // With `?pot=700` it is still filling.
  const hangUpLGDt = TimerManager.Ins.getServerTime() - Number(urlParams.get('pot') ?? 30_000);
  HangUpModule.Ins.updateInfo({ hangUpLGDt, hangUpLimit: 28_800 });
  HangUpModule.Ins.updateChallengeInfo({ sectionId: 62, round: 2 });
  const enemyModels = ['foe_storm', 'foe_flea', 'foe_cat', 'foe_foam'];
  playSampleFight('home', { battleType: Type.EBattleTypeHangUpSystem, enemies: enemyModels });
}

export default { HangUpView: setUpHome } satisfies Samples;
