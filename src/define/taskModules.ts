import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';

/**
 * Module in which the player can make progress with each type of task. Types that aren't listed lead to the home
 * screen.
 */
const TASK_MODULES: { readonly [taskType in TaskSubType]?: Module } = {
  [TaskSubType.ReceiveHangUpRewardTimes]: Module.HangUpSystemEarn,
  [TaskSubType.HeroMaxUpGrade]: Module.Hero,
  [TaskSubType.HeroUpGradeNums]: Module.Hero,
  [TaskSubType.HeroUpGradeTimes]: Module.Hero,
  [TaskSubType.HeroStarNums]: Module.Hero,
  [TaskSubType.HeroUpStarTimes]: Module.Hero,
  [TaskSubType.FightCap]: Module.Hero,
  [TaskSubType.EquipUpGradeTimes]: Module.Equip,
  [TaskSubType.ChampionLayer]: Module.Champion,
  [TaskSubType.ChampionTimes]: Module.Champion,
  [TaskSubType.ArenaChallengeTimes]: Module.SeasonArena,
  [TaskSubType.RiskFinishTask]: Module.Task,
  [TaskSubType.TrialBossTimes]: Module.TrialBoss,
  [TaskSubType.TouchGoldHand]: Module.TouchGoldHand,
  [TaskSubType.ToyMakerEntryTimes]: Module.ToyMaker,
  [TaskSubType.CrystalTowerOpenTowerBox]: Module.CrystalTower,
  [TaskSubType.CrystalTowerGrade]: Module.CrystalTower,
  [TaskSubType.HighGashaponTimes]: Module.HeroGaCha,
  [TaskSubType.GiveFriendTicket]: Module.Friend,
  [TaskSubType.FriendNum]: Module.Friend,
  [TaskSubType.FriendCanGet]: Module.Friend,
  [TaskSubType.FriendInteractTimes]: Module.FriendPet,
  [TaskSubType.JoinGuild]: Module.Guild,
  [TaskSubType.GuildDevoteTimes]: Module.Guild,
  [TaskSubType.GuildTranscriptTimes]: Module.Guild,
  [TaskSubType.GuildSkillLearnTimes]: Module.Guild,
  [TaskSubType.ShopBuyTimes]: Module.ShopMystical,
  [TaskSubType.MysticalShopRefreshTime]: Module.ShopMystical,
};

export const moduleForTask = (subType: TaskSubType): Module => TASK_MODULES[subType] ?? Module.Risk;
