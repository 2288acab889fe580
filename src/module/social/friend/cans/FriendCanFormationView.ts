/*
 * Lets the player arrange a team on the left side against the occupier, or the empty can, on the
 * right side. The can it was opened with stays fixed: it selects the saved team, the requests for
 * the occupier's data and the capture message. The right side is first cleared and then filled by
 * events that answer those requests. Edits stay in a CanSelecter until the capture request carries
 * them to the server, and a change of occupier closes the screen.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { FriendCansLO } from '#config/tables/friend';
import { HeroLO } from '#config/tables/hero';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { CAN_LEVEL_TO_MODULEID } from '#define/Entrance';
import { CAN_OBSTACLES } from '#define/Friend';
import { FORMATION_SIZE } from '#define/Hero';
import { type Margin, Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { BaseInfo_GameDef_S2C as BaseInfo, Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type {
  PublicPlayerDetailInfo_PlayerInfo_S2C as Details,
  PublicPlayerInfo_PlayerInfo_S2C as PublicInfo,
} from '#proxy/PlayerInfoProto';
import type { Can } from '#rules/friend/cans';
import { attributesOfHero } from '../../../common/hero/heroDisplay';
import { HeroFormationChangePosItemComp } from '../../../formation/board/HeroFormationChangePosItemComp';
import type { IFormationSelecter } from '../../../formation/editor/IFormationSelecter';
import { withTeamEditor } from '../../../formation/editor/withTeamEditor';
import { PlayerModule } from '../../../player/PlayerModule';
import { PlayerModuleEventType } from '../../../player/PlayerModuleEventType';
import { FriendEventType } from '../FriendEventType';
import { FriendModule } from '../FriendModule';
import { FriendProxy } from '../FriendProxy';
import { CanSelecter } from './CanSelecter';
import type { CanPanelParams } from './FriendCanInfoPanel';

/** Maximum age of cached data about the occupier, in seconds. */
const MAX_DATA_AGE = 60;
/** Top margin of the hero list when it is collapsed and when it is expanded, in pixels. */
const [COLLAPSED_TOP, EXPANDED_TOP]: readonly Margin[] = [742, 270];

const FIGHT_BUTTON = {
  color: BTN_COLOR.YELLOW,
  text: '开战',
  tip: '攻击占领者',
  ground: 'btn/common_img_huangk',
} as const;
const GUARD_BUTTON = {
  color: BTN_COLOR.PURPLE,
  text: '布阵',
  tip: '占领并布阵防守',
  ground: 'btn/common_img_zik',
} as const;

/** Screen on which the player chooses the team that captures and guards a can. */
@RefClass
export class FriendCanFormationView extends withTeamEditor(BaseView<CanPanelParams>, 'list_heros') {
  override readonly skinName = 'friend/prefabs/friendCanFormationView';
  override isOpaque = true;
  private canInfo: Can = {};
  /**
   * Id under which the can is listed in canList. It isn't the occupier, whose id is
   * canInfo.playerId.
   */
  private ownerId = 0;
  private isExpanded = false;

  /**
   * Must run before addEvents and updateView, because both derive the module id and the occupier
   * from the can stored here.
   */
  override initRunData({ canInfo, ownerId }: CanPanelParams): void {
    Object.assign(this, { canInfo, ownerId, isExpanded: false });
    this.showSide('Left', PlayerModule.Ins.playerInfo);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('closeBtn', this.close);
    this.onTap('btn_capture', this.capture);
    this.onTap('btn_extend', this.toggleHeroList);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onPublicPlayerInfoR, this.onPublicInfo);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onDetails);
    this.listen(FriendModule.Ins, FriendEventType.CAN_UPDATE, this.onCansChange);
    // Comes after the listeners, so that no answer to its requests can arrive unheard, even one
    // served from cached data.
    this.showOccupier();
  }

  override updateView(): void {
    // A new selecter has no chosen positions, so each call goes back to the saved team and drops
    // changes that haven't been sent.
    this.editTeam(new CanSelecter(this.moduleId));
    this.updateHeroListSize();
  }

  protected override showTeam(team: IFormationSelecter): void {
    // A uuid for which no hero is found is skipped, so it adds neither life nor a cushion colour.
    const heroes = [...team.getPositions().keys()].flatMap((uuid) => team.getHeroInfoFunc(uuid) ?? []);
    this.label('lb_leftFightCap').string = formatStrength(team.getFightCap());
    this.label('lb_leftHp').string = formatTotalLife(heroes);
    this.colorCushions('formation', heroes);
  }

  /** Gives each hero's cushion the colour of the hero's quality. */
  private colorCushions(formationName: string, heroes: readonly Hero[]): void {
    // Positions count from 1. The loop runs over positions instead of heroes, so that a position
    // that has become empty loses its old colour. The formation node needs a child for every
    // position, each with a cushion.
    for (let position = 1; position <= FORMATION_SIZE; position++) {
      const { code = 0 } = heroes.find(({ pos }) => pos === position) ?? {};
      const cushion = this.node(formationName).find(`pos${position}`)!.find('cushion')!.getComponent(GameSprite)!;
      cushion.source = `friend/ui/cushion${HeroLO.get(code)?.color ?? 0}`;
    }
  }

  /**
   * The can's level decides which saved team, unlock condition and occupier's team are used. A
   * level without an entry gives 0.
   */
  private get moduleId(): number {
    return CAN_LEVEL_TO_MODULEID[this.canInfo.level ?? 0] ?? 0;
  }

  /**
   * Resets the whole right side before asking for data, so that nothing from another occupier
   * remains while the answers are pending. An occupier id of 0 counts as an empty can, just like a
   * missing one.
   */
  private showOccupier(): void {
    const { moduleId, canInfo } = this;
    const { playerId } = canInfo;
    const { color, text, tip, ground } = playerId ? FIGHT_BUTTON : GUARD_BUTTON;
    Object.assign(this.component('btn_capture', CommonButtonComponent), { color, string: text });
    this.label('lb_btnTip').string = tip;
    this.sprite('img_btnTipBg').source = ResPathUtils.getCommonTexturePath(ground);
    this.sprite('prize').source = `friend/ui/can${canInfo.level ?? 0}`;
    this.node('gp_enermyFormation').active = !!playerId;
    this.node('gp_noEnemy').active = !playerId;
    this.node('gp_hpRight').active = !!playerId;
    this.label('lb_rightHp').string = '';
    this.label('lb_rightFightCap').string = playerId ? '' : '战力：???';
    this.showSide('Right', playerId ? undefined : { name: FriendCansLO.get(canInfo.level ?? 0)?.name });
    // Empties the board and its cushions but leaves the life label alone, which is why that label
    // is cleared separately above.
    this.showGuards([]);
    if (!playerId) return;
    // The last argument comes back with the answer, and isAboutOccupier compares it with the
    // current can.
    PlayerModule.Ins.getPublicPlayerData(playerId, moduleId, MAX_DATA_AGE, { playerId, moduleId });
    PlayerModule.Ins.getPublicPlayerDetailData(playerId, moduleId, MAX_DATA_AGE, { playerId, moduleId });
  }

  private showSide(side: 'Left' | 'Right', info: Pick<BaseInfo, 'name' | 'avatar' | 'playerId'> | undefined): void {
    this.label(`teamName${side}`).string = info?.name ?? '';
    // Only an info with a player id gets a portrait. For an empty can, showOccupier passes just
    // the can's name.
    this.sprite(`teamLeaderIcon${side}`).replace(info?.playerId ? getAvatarSource(info.avatar) : '');
  }

  private onPublicInfo(_event: PlayerModuleEventType, [{ baseInfo }, extra]: [PublicInfo, unknown]): void {
    if (!this.isAboutOccupier(extra)) return;
    this.showSide('Right', baseInfo);
    this.label('lb_rightFightCap').string = formatStrength(baseInfo?.fightCap);
  }

  private onDetails(_event: PlayerModuleEventType, [{ heroList }, extra]: [Details, ...unknown[]]): void {
    if (this.isAboutOccupier(extra)) this.showGuards(heroList ?? []);
  }

  /** Whether an answer is about the occupier of this can. Every view also receives the answers to other requests. */
  private isAboutOccupier(extra: unknown): boolean {
    const { playerId, moduleId } = (extra ?? {}) as { playerId?: number; moduleId?: number };
    // The check for undefined matters when the can is empty: FriendCanInfoPanel tags its requests
    // with id instead of playerId, so both sides could be undefined while the module ids match.
    return playerId !== undefined && playerId === this.canInfo.playerId && moduleId === this.moduleId;
  }

  private showGuards(heroes: readonly Hero[]): void {
    const positions = new Map(heroes.map(({ uuid = '', pos = 0 }) => [uuid, pos]));
    this.component('gp_enermyFormation', HeroFormationChangePosItemComp).setData({
      getPositions: () => positions,
      getHeroInfoFunc: (uuid) => heroes.find((hero) => hero.uuid === uuid),
    });
    this.colorCushions('gp_enermyFormation', heroes);
    if (heroes.length) this.label('lb_rightHp').string = formatTotalLife(heroes);
  }

  private toggleHeroList(): void {
    this.isExpanded = !this.isExpanded;
    this.updateHeroListSize();
    // The new top margin changes the height of the list, so scrolling waits until the layout has
    // been updated.
    this.runAfterLayout(() => this.component('list_heros', ScrollerListComponent).scrollToIndex(0));
  }

  private updateHeroListSize(): void {
    this.component('gp_middle', Widget).top = this.isExpanded ? EXPANDED_TOP : COLLAPSED_TOP;
    this.component('btn_extend', CommonButtonComponent).string = this.isExpanded ? '收起' : '展开';
  }

  /** Sends the team with the capture request, so that the server accepts or refuses both together. */
  private capture(): void {
    const { canInfo, ownerId: playerId } = this;
    // The request is sent only if the can has no obstacle, at least 1 power is left and the module
    // is unlocked. The first check that fails ends the attempt.
    const obstacle = FriendModule.Ins.getCaptureObstacle(canInfo);
    if (obstacle) PopMgr.Ins.showReason(CAN_OBSTACLES[obstacle]);
    else if (FriendModule.Ins.power < 1) PopMgr.Ins.showReason(CAN_OBSTACLES.NoPower);
    else if (UnlockMgr.Ins.checkPass(this.moduleId, true).allow) {
      const { slots } = this._curSelecter as CanSelecter;
      // Here playerId is the owner of the can, while occupierId is the occupier whom the player
      // saw on this screen, or 0 for an empty can.
      const message = { playerId, occupierId: canInfo.playerId ?? 0, slots };
      FriendProxy.Ins.CaptureCanRequest(message, [{ playerId }], this.closeOnSuccess('btn_capture'));
    }
  }

  /** Closes the view when the can gets another occupier, because the player hasn't seen the new occupier's team. */
  private onCansChange(): void {
    const can = FriendModule.Ins.canList.find(({ playerId }) => playerId === this.ownerId)?.canInfo;
    // A missing id and 0 both mean that nobody occupies the can. If the view was opened for an
    // empty can, an update with id 0 keeps it open and one with id 7 closes it. A can that has
    // left the list also counts as unoccupied.
    if ((can?.playerId ?? 0) !== (this.canInfo.playerId ?? 0)) this.close();
  }
}

const formatStrength = (fightCap = 0): string => `战力：${NumberFormatUtils.formatNumStyle1(fightCap)}`;

/**
 * Heroes without a life value count as 0. Lives of 12000 and 8000 add up to 20000, and 200 is
 * passed to the formatter.
 */
const formatTotalLife = (heroes: readonly Hero[]): string =>
  NumberFormatUtils.formatNumStyle1(
    heroes.reduce((sum, hero) => sum + (attributesOfHero(hero)[Attr.Life] ?? 0), 0) / 100,
  );
