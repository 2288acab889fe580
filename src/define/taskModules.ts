import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';

/** Module in which the player can do what a task counts. All other tasks are done on the home screen. */
const PLACES: { readonly [deed in Deed]?: Module } = {
  [Deed.ReceiveHangUpRewardTimes]: Module.HangUpSystemEarn,
  [Deed.HeroMaxUpGrade]: Module.Hero,
  [Deed.HeroUpGradeNums]: Module.Hero,
  [Deed.HeroUpGradeTimes]: Module.Hero,
  [Deed.HeroStarNums]: Module.Hero,
  [Deed.HeroUpStarTimes]: Module.Hero,
  [Deed.FightCap]: Module.Hero,
  [Deed.EquipUpGradeTimes]: Module.Equip,
  [Deed.ChampionLayer]: Module.Champion,
  [Deed.ChampionTimes]: Module.Champion,
  [Deed.ArenaChallengeTimes]: Module.SeasonArena,
  [Deed.RiskFinishTask]: Module.Task,
  [Deed.TrialBossTimes]: Module.TrialBoss,
  [Deed.TouchGoldHand]: Module.TouchGoldHand,
  [Deed.ToyMakerEntryTimes]: Module.ToyMaker,
  [Deed.CrystalTowerOpenTowerBox]: Module.CrystalTower,
  [Deed.CrystalTowerGrade]: Module.CrystalTower,
  [Deed.HighGashaponTimes]: Module.HeroGaCha,
  [Deed.GiveFriendTicket]: Module.Friend,
  [Deed.FriendNum]: Module.Friend,
  [Deed.FriendCanGet]: Module.Friend,
  [Deed.FriendInteractTimes]: Module.FriendPet,
  [Deed.JoinGuild]: Module.Guild,
  [Deed.GuildDevoteTimes]: Module.Guild,
  [Deed.GuildTranscriptTimes]: Module.Guild,
  [Deed.GuildSkillLearnTimes]: Module.Guild,
  [Deed.ShopBuyTimes]: Module.ShopMystical,
  [Deed.MysticalShopRefreshTime]: Module.ShopMystical,
};

export const moduleForTask = (deed: Deed): Module => PLACES[deed] ?? Module.Risk;
