/*
 * Holds the client's state of the player's guild and announces changes through events. Answers
 * about the guild enter through `setPlayerGuildData`, which passes the parts on to `setDetail`,
 * `setApplicants` and `setApplications`; these store the data, refresh red dots where needed and
 * dispatch. Skills and bosses live in helper objects that get this module. `GuildReload` tells
 * dependent data to load again, and `loadedGuildId` keeps it from being dispatched repeatedly for
 * the same guild. Membership is decided by `playerGuild.position`, so that field must be set
 * before the others are processed.
 */
import type { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { FlagPart } from '#config/guild/flags';
import { canAnswerApplications } from '#config/guild/positions';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Dictionary } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type {
  BaseInfo_GameDef_S2C,
  GuildBaseInfo_GameDef_S2C,
  GuildSkill_GameDef_S2C,
  SClientReward_GameDef_S2C,
} from '#proxy/GameDefProto';
import {
  type GuildDetail_Guild_S2C,
  type GuildLog_Guild_S2C,
  type GuildMember_Guild_S2C,
  type GuildStanding_Guild_S2C,
  type PlayerGuild_Guild_S2C,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';
import { PlayerHooks } from '../../player/PlayerHooks';
import { ChatModule } from '../chat/ChatModule';
import { GuildBosses } from './GuildBosses';
import { GuildProxy } from './GuildProxy';
import { GuildSkills } from './GuildSkills';
import type { GuildAvatarSelectItemVo } from './list/GuildAvatarSelectItem';
import { type FlagUnlock, GuildFlags } from './list/GuildFlags';

export enum GuildModuleEventType {
  GetPlayerGuildRResponse,
  CreateGuildRResponse,
  GuildDetailUpdate,
  ModifyRequireRResponse,
  GuildPlayerGuildUpdate,
  /**
   * The data of the guild's bosses and of the guild war must be loaded again. The player has joined or left a guild, a
   * new day has begun, or the client has a new connection.
   */
  GuildReload,
  /**
   * `GuildBosses` dispatches this event and the next one together whenever its shown data changes.
   */
  GuildTranscriptInfoUpdate,
  GuildTranscriptBossInfoUpdate,
  ChallengeGuildTranscriptRResponse,
  SelectGuildAvatar,
  SelectGuildAvatarBg,
  /**
   * Also dispatched when single members are updated or removed, not just for a whole list.
   */
  GetMemberListRResponse,
  SelectGuildMemberOperateBtn,
  /** The list of guilds or the list of the player's applications has changed. */
  GuildListUpdate,
  ApplicantsUpdate,
  LogUpdate,
  GuildSkillUpdate,
  LearnGuildSkillRResponse,
}

const Event = GuildModuleEventType;

/**
 * Arguments of the events that carry some. The events that this module dispatches itself have
 * none; listeners read the new state from its fields.
 */
type EventArgs = {
  [Event.SelectGuildMemberOperateBtn]: [row: ListItemRenderComponent<GuildMember_Guild_S2C>];
  [Event.SelectGuildAvatar]: [part: GuildAvatarSelectItemVo];
  [Event.SelectGuildAvatarBg]: [part: GuildAvatarSelectItemVo];
  [Event.LearnGuildSkillRResponse]: [skill: GuildSkill_GameDef_S2C];
  [Event.ChallengeGuildTranscriptRResponse]: [reward: SClientReward_GameDef_S2C | undefined];
};

/** The player's guild, its members, and guilds that the player can join. */
@MVCRegister
@RefClass
export class GuildModule extends BaseModule<Events<GuildModuleEventType, EventArgs>> {
  static get Ins(): GuildModule {
    return singleton(GuildModule);
  }

  /**
   * Undefined until the first answer and again after leaving the game. `setPlayerGuildData` uses
   * this to recognize a first answer.
   */
  playerGuild: PlayerGuild_Guild_S2C | undefined;
  /**
   * Can still be undefined for a guild member while the separate detail message is outstanding.
   */
  playerGuildDetail: GuildDetail_Guild_S2C | undefined;
  /** Guilds that the player can join. */
  guildInfo = new List<GuildBaseInfo_GameDef_S2C>();
  myselfApplicationList = new List<GuildBaseInfo_GameDef_S2C>();
  applicants: readonly BaseInfo_GameDef_S2C[] = [];
  logs: readonly GuildLog_Guild_S2C[] = [];
  /**
   * Members by player id.
   */
  readonly members = new Dictionary<number, GuildMember_Guild_S2C>();
  readonly skills = new GuildSkills(this);
  readonly bosses = new GuildBosses(this);
  /**
   * Ids of the guilds in `myselfApplicationList`, for quick lookup. `setApplications` rebuilds
   * both together.
   */
  private readonly appliedGuildIds = new Set<number>();
  /**
   * Id of the guild for which `GuildReload` was dispatched last; 0 for none. Undefined if the next answer about the
   * guild must dispatch it again.
   */
  private loadedGuildId: number | undefined;

  override onLoad(): void {
    // A function rather than a value, so that each call reads the current name. Without a guild,
    // it is empty.
    PlayerHooks.Ins.guildName = () => this.playerGuildDetail?.guild?.name ?? '';
  }

  override onEnterGame(): void {
    // A player without a guild counts as level 0. The results are cached, so `setDetail` must
    // clear them when the level changes.
    UnlockMgr.Ins.setCheck(Unlock.GuildLevel, (level) => (this.playerGuildDetail?.guild?.level ?? 0) >= level);
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.GuildSignIn, this.canSignIn, this, Module.Guild));
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.GuildApply, () => this.applicants.length > 0, this, Module.Guild),
    );
    // Red dots form a tree: a sign-in or an application lights up `GuildManager`, which in turn
    // lights up `GuildMain`.
    NoticeMgr.Ins.setChildType(NoticeType.GuildManager, [NoticeType.GuildSignIn, NoticeType.GuildApply]);
    const { GuildManager, GuildSkill, GuildBoss, GuildWar } = NoticeType;
    NoticeMgr.Ins.setChildType(NoticeType.GuildMain, [GuildManager, GuildSkill, GuildBoss, GuildWar]);
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.Guild, this.openGuild));
    // Helpers register before the guild is requested, because `GuildBosses` has to be listening
    // when the answer triggers `GuildReload`.
    this.skills.onEnterGame();
    this.bosses.onEnterGame();
    fetchWhenUnlocked(this, Module.Guild, () => this.reload());
  }

  override onUpdateData(): void {
    this.reload();
  }

  override onExitGame(): void {
    // Cleared first, so that the next call takes the reset for a first answer and doesn't reload
    // the guild chat.
    this.playerGuild = undefined;
    // An answer without a guild empties detail, members, logs and applicants. `applications` must
    // be present, since a missing value would leave the old list in place for a player without a
    // guild. If a guild was loaded, `GuildReload` follows and makes `GuildBosses` clear its data.
    this.setPlayerGuildData({ applications: {}, flagParts: new List() });
    this.skills.clear();
    this.guildInfo = new List();
  }

  getGuildBaseInfo(): void {
    GuildProxy.Ins.GetPlayerGuildRequest();
  }

  /** Requests the player's guild, and then the data that depends on it, even if the guild is still the same. */
  private reload(): void {
    this.loadedGuildId = undefined;
    this.getGuildBaseInfo();
  }

  get position(): Position {
    return this.playerGuild?.position ?? Position.EGuildPositionTypeNone;
  }

  /** Name of the view that opens: the guild hall, or the list of guilds for players without one. */
  get mainView(): string {
    return this.isJoinGuild() ? 'GuildMainView' : 'GuildApplicationView';
  }

  /**
   * An arrow function, because `JumpMgr` receives it without its object. The view is chosen at
   * each call, so it follows joining and leaving.
   */
  readonly openGuild = (): void => void UIMgr.Ins.openByName(this.mainView, UILayerType.View);

  /**
   * Looks at the position and not at the detail, which may arrive later.
   */
  isJoinGuild(): boolean {
    return this.position !== Position.EGuildPositionTypeNone;
  }

  isApplied(guildId: number): boolean {
    return this.appliedGuildIds.has(guildId);
  }

  /** Progress of the guild's bosses, and the player's remaining challenges today; undefined before the first answer. */
  get guildTranscriptInfo() {
    return this.bosses.info;
  }

  getAllGuildTranscriptBossInfo() {
    return this.bosses.bossById;
  }

  getCurBossCfg() {
    return this.bosses.currentBoss;
  }

  /**
   * False before the first answer, when the action is still 'unknown'.
   */
  isLastBossKilled(): boolean {
    return this.bosses.currentAction === 'over';
  }

  /**
   * True if the player has a guild and the counter `hDevoteTimes` is 0 or missing.
   */
  canSignIn(): boolean {
    return this.isJoinGuild() && !this.playerGuild?.hDevoteTimes;
  }

  checkGuildAvatarUnlock(part: FlagPart): FlagUnlock {
    return GuildFlags.Ins.getUnlock(part);
  }

  getMemberByPlayerId(playerId: number): GuildMember_Guild_S2C | undefined {
    return this.members.getValue(playerId);
  }

  /** Sets the player's guild data. Some servers send `detail` in a separate message and leave out `applications`. */
  setPlayerGuildData({ playerGuild, detail, applications, applicants, flagParts }: GuildStanding_Guild_S2C): void {
    // Both values must be read before the assignment below replaces `playerGuild`.
    const oldDetail = this.playerGuildDetail;
    const isFirstAnswer = !this.playerGuild;
    this.playerGuild = playerGuild;
    // Keeps the known detail if a member's answer lacks it. Without a guild, the detail is dropped
    // even if one was sent.
    const newDetail = this.isJoinGuild() ? (detail ?? oldDetail) : undefined;
    // Moving from guild 5 to guild 8, or to none, reloads the chat channel. The first answer
    // doesn't, although the id then changes from undefined.
    if (!isFirstAnswer && newDetail?.guild?.id !== oldDetail?.guild?.id)
      ChatModule.Ins.reloadChannel(Channel.EChatChannelTypeGuild);
    if (flagParts) GuildFlags.Ins.setParts(flagParts);
    if (!newDetail) {
      this.members.clear();
      this.logs = [];
    }
    this.setDetail(newDetail);
    // A missing list of applicants counts as empty.
    this.setApplicants(applicants ?? []);
    // A member's missing applications clear the list. For a player without a guild, a missing
    // value means that nothing was sent, and the list stays.
    if (applications || newDetail) this.setApplications(applications?.guilds ?? []);
    // Dispatched after all parts are stored, so that listeners see a consistent state.
    this.dispatchEvent(Event.GetPlayerGuildRResponse);
    this.dispatchEvent(Event.GuildPlayerGuildUpdate);
    NoticeMgr.Ins.updateNotice(NoticeType.GuildSignIn);
  }

  setApplications(guilds: readonly GuildBaseInfo_GameDef_S2C[]): void {
    this.myselfApplicationList = new List(...guilds);
    this.appliedGuildIds.clear();
    for (const { id = 0 } of guilds) this.appliedGuildIds.add(id);
    this.dispatchEvent(Event.GuildListUpdate);
  }

  /** Adds a guild to the player's applications. Only works for guilds in `guildInfo`. */
  addApplication(guildId = 0): void {
    const guild = this.guildInfo.find(({ id }) => id === guildId);
    // Skips members and duplicates, so that repeated calls neither add a guild twice nor dispatch
    // again.
    if (!guild || this.isJoinGuild() || this.isApplied(guildId)) return;
    this.setApplications([...this.myselfApplicationList, guild]);
  }

  removeApplication(guildId = 0): void {
    if (!this.isApplied(guildId)) return;
    this.setApplications([...this.myselfApplicationList].filter(({ id }) => id !== guildId));
  }

  setDetail(detail: GuildDetail_Guild_S2C | undefined): void {
    // Compared before the old detail is overwritten.
    const hasLevelChanged = detail?.guild?.level !== this.playerGuildDetail?.guild?.level;
    this.playerGuildDetail = detail;
    if (hasLevelChanged) UnlockMgr.Ins.clearCacheByType([Unlock.GuildLevel]);
    this.dispatchEvent(Event.GuildDetailUpdate);
    // 0 stands for no guild. After `reload`, a member whose detail is still outstanding has the id
    // undefined, which equals `loadedGuildId`; `GuildReload` then waits for the detail. A player
    // without a guild gets 0, which differs from undefined, so the event is dispatched and old
    // data can be cleared.
    const guildId = this.isJoinGuild() ? detail?.guild?.id : 0;
    if (guildId === this.loadedGuildId) return;
    this.loadedGuildId = guildId;
    this.dispatchEvent(Event.GuildReload);
  }

  setGuildList(guilds: readonly GuildBaseInfo_GameDef_S2C[]): void {
    this.guildInfo = new List(...guilds);
    this.dispatchEvent(Event.GuildListUpdate);
  }

  setMembers(members: readonly GuildMember_Guild_S2C[]): void {
    // `updateMembers` merges by id, so without clearing, members who have left would remain.
    this.members.clear();
    this.updateMembers(members);
  }

  updateMembers(members: Iterable<GuildMember_Guild_S2C>): void {
    // Replaces the entry of a known player and adds new ones.
    for (const member of members) this.members.setValue(member.baseInfo?.playerId ?? 0, member);
    this.dispatchEvent(Event.GetMemberListRResponse);
  }

  removeMemberByPlayerId(playerId: number): GuildMember_Guild_S2C | undefined {
    const removedMember = this.members.remove(playerId);
    // Dispatched even if the player wasn't in the list.
    this.dispatchEvent(Event.GetMemberListRResponse);
    return removedMember;
  }

  setApplicants(applicants: readonly BaseInfo_GameDef_S2C[]): void {
    // Positions that can't answer applications get an empty list, which also keeps the red dot off
    // for them.
    this.applicants = canAnswerApplications(this.position) ? [...applicants] : [];
    NoticeMgr.Ins.updateNotice(NoticeType.GuildApply);
    this.dispatchEvent(Event.ApplicantsUpdate);
  }

  setLogs(logs: readonly GuildLog_Guild_S2C[]): void {
    this.logs = [...logs];
    this.dispatchEvent(Event.LogUpdate);
  }

  addLogs(logs: Iterable<GuildLog_Guild_S2C>): void {
    // Appends the new entries after the existing ones, without removing duplicates.
    this.setLogs([...this.logs, ...logs]);
  }
}
