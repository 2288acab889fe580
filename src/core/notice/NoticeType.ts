import { RefClass } from '#engine/base/ClassUtils';
import { Dictionary } from '#extension/collection/Dictionary';

// biome-ignore format: as many to a line as fit
const NAMES = [
  'Hero_Upgrade_And_Upsection_Formation', 'Hero_Upstar_Formation', 'Hero_Upstar', 'Hero_Put_On', 'Hero_Bag_Entrance',
  'Hero_Chip_Compound', 'Summoner_Upgrade_And_Upsection', 'Summoner_Skin', 'Handbook_Hero_Reward', 'Task_Main',
  'Task_Daily', 'Task_SecondAchievemen', 'Task_Weekly', 'Equip_Main', 'Limit_Activities', 'Entrance_Arrow',
  'Entrance_Arrow_Left', 'Act5_Entrance', 'SHOP_ShopTypeRefresh', 'Act_Honor_Entrance', 'Adventure_Chapter_Pass_Reward',
  'World_King', 'World_King_Level_Reward', 'World_King_Level_Reward_Tab', 'PVP_Play', 'PVE_Play', 'Friend',
  'Friend_Request', 'Friend_Gift', 'Friend_Can', 'Friend_Record', 'Fashion', 'Fashion_Role', 'Fashion_Hero',
  'Fashion_Activate', 'Fashion_Upgrade', 'Fashion_Upstar', 'Fashion_HandBook', 'Fashion_Gift', 'RoleSkill',
  'RoleSkill_Upgrade', 'Horse', 'Horse_Upgrade', 'Horse_Activate', 'Horse_HandBook', 'Horse_UpStar',
  'Horse_SkillActive', 'Horse_FleetCanUp', 'RaceTower', 'Downtown', 'CrystalTower', 'AdvtureMenu', 'CampaignMenu',
  'CrystalMenu', 'EquipmentMenu', 'GuildMenu', 'HeroMenu', 'LivingRoomMenu', 'seasonArena', 'gashapon', 'gashapon1',
  'gashapon10', 'bagEntryRedpoint', 'bagItemRedpoint', 'handBookEntryRedpoint', 'handBookSkin', 'handBookHero',
  'handBookArtifact', 'handBookSkin_Summoner', 'handBookSkin_Hero', 'handBookMagic', 'trailBoss', 'ServerBoss',
  'toyMakerCommonRedpoint', 'toyMakerSeniorRedpoint', 'toyMakerGradeRewardRedpoint', 'toyMakerGradeRewardRedpoint_new',
  'Hangup', 'HangupAchievementRewards', 'HangupLeftBottomBtn', 'MailMain', 'GuildMain', 'GuildManager', 'GuildSignIn',
  'GuildApply', 'GuildBoss', 'GuildSkill', 'GuildWarriorSkill', 'GuildEnchanterSkill', 'GuildAssassinatorSkill',
  'GuildPastorSkill', 'GuildAssistorSkill', 'GuildShooterSkill', 'GuildWar', 'GuildWarApply', 'GuildJuniorTab',
  'GuildSuperiorTab', 'GuildIconCreationTab', 'GuildAvatarCreationTab', 'Champion', 'DailyFortress', 'FriendPet',
  'FriendPetArrest', 'FriendPetInteract', 'FriendPetGrab', 'FriendPetWorkReward', 'FriendPetBroadcastReward', 'Canyon',
  'ACTIVITY_ERANCE', 'ACTIVITY_ENTRANCE.FIX', 'ACTIVITY_ENTRANCE.CYCLE', 'ACTIVITY_ENTRANCE.HEFU',
  'ACTIVITY_ENTRANCE.NATIONALDAY', 'ALL_ACTIVITY', 'ACT_MIDAUTUMN_ENTRANCE', 'ACT_340', 'MIDAUTUMN_STORE',
  'ACT_1122_REDPOINT', 'COMMUNITY_WELFARE_ENTRANCE', 'COMMUNITY_WELFARE_SIGN', 'COMMUNITY_WELFARE_TASK',
  'LIVE_STEAM_ENTRANCE', 'LIVE_STEAM_TODAY', 'ArenaMain', 'ServerArena', 'HANGUP_PLAYER', 'PLAYER_AVATAR',
  'PLAYER_AVATAR_HERO', 'PLAYER_AVATAR_HEROSKIN', 'PLAYER_AVATAR_SUMMONERSKIN', 'TouchGoldFree',
] as const;

const store = new Dictionary<number, string>();

function getId(name: string): number {
  for (const [id, existing] of store) if (existing === name) return id;
  store.add(store.length + 1, name);
  return store.length;
}

/** Names without a member of the same name in `NoticeType`. Members with other names contain their ids. */
type NameWithoutMember = 'Hero_Upstar_Formation' | 'ALL_ACTIVITY' | 'LIVE_STEAM_TODAY' | `ACTIVITY_E${string}`;
type MemberName = Exclude<(typeof NAMES)[number], NameWithoutMember>;

const ids = Object.fromEntries(NAMES.map((name) => [name, getId(name)])) as Readonly<Record<MemberName, number>>;

/**
 * Ids of red dots, counted from 1. Members that are created from the same name have the same id, so they share a red
 * dot.
 */
@RefClass
export class NoticeType extends Object.assign(class {}, ids) {
  static readonly _store = store;

  static readonly Hero_Formation_Right_Top = getId('Hero_Upstar_Formation');
  static readonly Summoner_Right_Top = getId('Hero_Upstar_Formation');
  static readonly Summoner_Destiny_Active = getId('Hero_Upstar_Formation');
  static readonly bagToyRedpoint = ids.bagItemRedpoint;
  static readonly handBookRewardRedpoint = ids.handBookSkin;
  static readonly GuildWarEntrance = ids.GuildWar;
  static readonly FriendPetWorkTimeMax = ids.FriendPetWorkReward;
  static readonly ACT_122_REDPOINT = ids.MIDAUTUMN_STORE;
  static readonly LIVE_STEAM_ONCE = getId('LIVE_STEAM_TODAY');

  /** Ids of the activity entrances, by `ACTIVITY_ENTRANCE`. The first id stands for all entrances. */
  static readonly ACTIVITY_ERANCE = [
    getId('ACTIVITY_ERANCE'),
    getId('ACTIVITY_ENTRANCE.FIX'),
    getId('ACTIVITY_ENTRANCE.CYCLE'),
    getId('ACTIVITY_ENTRANCE.HEFU'),
    getId('ACTIVITY_ENTRANCE.NATIONALDAY'),
  ];
  /**
   * Ids of the activities, by activity code. `makeActivityType` adds these ids. The first id stands for all activities.
   */
  static readonly ALL_ACTIVITY = [getId('ALL_ACTIVITY')];

  /** The last id that was assigned. */
  static get __id__(): number {
    return store.length;
  }

  /** Returns the id of a name. A new name gets a new id. */
  static getId(name: string): number {
    return getId(name);
  }

  static getName(id: number): string | undefined {
    return store.getValue(id);
  }

  static makeActivityType(code: number): number {
    NoticeType.ALL_ACTIVITY[code] ??= getId(`ALL_ACTIVITY.${code}`);
    return NoticeType.ALL_ACTIVITY[code];
  }
}
