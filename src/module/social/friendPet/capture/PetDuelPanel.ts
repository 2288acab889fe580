/*
 * Loads and draws a player in stages, as answers arrive through PlayerModule events. showPlayer
 * clears the old state and loads the basic data, then requests role and master; that answer runs
 * showHint, in which a subclass calls showTeamOf to fetch the opposing heroes. The events are
 * shared by the whole module, so each handler compares ids with shownPlayer or opponentId and
 * ignores answers meant for others. Subclasses decide whose team is shown and what the hint says.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { ROLE_POSE } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import type {
  PublicPlayerDetailInfo_PlayerInfo_S2C as Details,
  GetPublicPlayerMasterR_PlayerInfo_S2C as MasterInfo,
  PublicPlayerInfo_PlayerInfo_S2C as PublicInfo,
} from '#proxy/PlayerInfoProto';
import { loopPoses } from '../../../battle/result/ResultTeam';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { loadPlayerOrClose } from '../../../player/loadPlayerOrClose';
import { PlayerInfoProxy } from '../../../player/PlayerInfoProxy';
import { PlayerModule } from '../../../player/PlayerModule';
import { PlayerModuleEventType } from '../../../player/PlayerModuleEventType';
import { Bodyguards } from './Bodyguards';
import { ROLE_BADGES } from './roleBadges';

/** Maximum age of cached player data, in seconds. */
const MAX_DATA_AGE = 10;
const { FriendPet } = Module;

/**
 * Base of the panels that show a player at a party table. The team that has to be beaten stands in front of the table.
 */
export abstract class PetDuelPanel<D> extends BasePanel<D> {
  /** The player at the table. */
  protected shownPlayer: BaseInfo = {};
  /** Role and master of the player at the table; undefined until the server has answered. */
  protected masterInfo: MasterInfo | undefined;
  /** Id of the player whose team is shown. */
  private opponentId = 0;

  /**
   * Subclasses that override this have to call it first-hand through super, or the panel receives
   * none of the player data.
   */
  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.onTap('formationBtn', () => JumpMgr.Ins.jumpTo('HeroFormationView', { moduleId: FriendPet }));
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onPublicPlayerInfoR, this.onPublicInfo);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onDetails);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerMasterInfoR, this.onMaster);
  }

  /** Shows the hint for the fight. `role` is undefined until the server has answered. */
  protected abstract showHint(role: Identity | undefined): void;

  /**
   * Starts over for a player, including one already shown. The id is stored before anything is
   * requested, because the handlers accept an answer only if it matches.
   */
  protected showPlayer(playerId: number): void {
    this.shownPlayer = { playerId };
    this.masterInfo = undefined;
    // Forgetting the opponent lets showTeamOf request the same team again, which is needed because
    // the next line empties the row of heroes.
    this.opponentId = 0;
    this.component('heroList', Bodyguards).setBodyguards([]);
    loopPoses(this.component('playerHead', RoleSpine), ROLE_POSE.EMPTY_PAWS, ROLE_POSE.LAUGH);
    // Only the id is known at this point, so these two calls blank the labels, the figure and the
    // badge left from the previous player.
    this.showPlayerInfo();
    this.showMaster();
    loadPlayerOrClose(this, playerId, FriendPet, MAX_DATA_AGE, () => this.requestMaster());
  }

  /** Requests the current role and master of the player at the table. */
  protected requestMaster(): void {
    const { playerId } = this.shownPlayer;
    // The id is passed a second time as an extra argument; onMaster reads an id next to the answer
    // to tell whom it concerns.
    PlayerInfoProxy.Ins.GetPublicPlayerMasterRequest({ playerId }, [playerId]);
  }

  /**
   * Repeated calls for the same player do nothing. This matters because showHint runs again
   * whenever role and master are reloaded, and the heroes then stay in place.
   */
  protected showTeamOf(playerId: number): void {
    if (playerId === this.opponentId) return;
    this.opponentId = playerId;
    PlayerModule.Ins.getPublicPlayerDetailData(playerId, FriendPet, MAX_DATA_AGE, playerId, FriendPet);
  }

  /**
   * An empty name marks a player whose data hasn't arrived: the texts stay blank and the figure
   * hidden. Once the name is known, a missing level counts as 1 and a missing strength as 0.
   */
  private showPlayerInfo(): void {
    const { name = '', level, fightCap } = this.shownPlayer;
    const isKnown = name !== '';
    this.label('playerName').string = name;
    this.label('playerLevel').string = isKnown ? `LV.${level ?? 1}` : '';
    this.label('playerFightCap').string = isKnown ? `战力:${NumberFormatUtils.formatNumStyle1(fightCap ?? 0)}` : '';
    const playerSpine = this.component('playerHead', RoleSpine);
    playerSpine.node.active = isKnown;
    if (isKnown) playerSpine.replace(ResPathUtils.getCharacterPath(getPlayerFigure(this.shownPlayer)));
  }

  private showMaster(): void {
    const { identity, publicPlayer } = this.masterInfo ?? {};
    // Keeps two cases apart: without an answer the role is undefined, whereas an answer that lacks
    // an identity means Tourist.
    const role = this.masterInfo && (identity ?? Identity.Tourist);
    const master = publicPlayer?.baseInfo?.name;
    this.sprite('identityImg').source = role ? ROLE_BADGES[role] : '';
    this.label('identityTips').string = role ? (master ? `主人:${master}` : '暂无主人') : '';
    // Comes last and also runs without a role, so that subclasses can reset their hint while
    // loading.
    this.showHint(role);
  }

  /**
   * Replaces the provisional object that held only the id. Data for another player, or without
   * baseInfo, leaves the display unchanged.
   */
  private onPublicInfo(_event: PlayerModuleEventType, [{ baseInfo }]: [PublicInfo, unknown]): void {
    if (!baseInfo || baseInfo.playerId !== this.shownPlayer.playerId) return;
    this.shownPlayer = baseInfo;
    this.showPlayerInfo();
  }

  /**
   * Stores the answer before drawing, since showMaster and the subclasses' showHint read
   * masterInfo.
   */
  private onMaster(_event: PlayerModuleEventType, [answer, playerId]: [MasterInfo, ...unknown[]]): void {
    if (playerId !== this.shownPlayer.playerId) return;
    this.masterInfo = answer;
    this.showMaster();
  }

  private onDetails(_event: PlayerModuleEventType, args: [Details, ...unknown[]]): void {
    const [{ heroList }, playerId, moduleId] = args;
    // Drops late or unrelated answers: if the opponent has changed from player 7 to player 9,
    // heroes that arrive for 7 are ignored. The module must match too, as the same event can carry
    // another module's team. A missing hero list empties the row.
    if (playerId === this.opponentId && moduleId === FriendPet)
      this.component('heroList', Bodyguards).setBodyguards([...(heroList ?? [])]);
  }
}
