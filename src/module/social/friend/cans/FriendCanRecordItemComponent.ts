/*
 * Turns one fight record into the contents of a list row. Methods such as `lb_time` and
 * `win_player_name` carry the names of nodes in the row and return their properties, computed from
 * `data` through the private getters. `isWon` is the attacker's result, so the player's own result
 * also depends on `isAttacker`. The left side, `sides[0]`, belongs to the player even after a
 * defeat, although its nodes are called `win_player`. The two buttons lead to `replay` and
 * `revenge`.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { FriendCansLO } from '#config/tables/friend';
import { UIMgr } from '#core/manager/UIMgr';
import { formatDateTime } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { CAN_OBSTACLES } from '#define/Friend';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { CanRecord_Friend_S2C } from '#proxy/FriendProto';
import { findHeldCansObstacle } from '#rules/friend/cans';
import { BattleProxy } from '../../../battle/BattleProxy';
import { heroLoaderOf } from '../../../common/hero/heroDisplay';
import { PlayerModule } from '../../../player/PlayerModule';
import { FriendModule } from '../FriendModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendCanRecordItemComponent: FriendCanRecordItemComponent;
  }
}

/** Number of heroes per side. */
const TEAM_SIZE = 5;

/** A fight for a can, from the player's point of view. */
@RefClass
export class FriendCanRecordItemComponent extends ListItemRenderComponent<CanRecord_Friend_S2C> {
  /** Ten cells: five for the left side, then five for the right side. */
  gp_heros!: Node;

  /** Shows whether the player has won or lost. */
  flag() {
    // The player has won if both flags agree: as a successful attacker (true, true) or as a
    // defender who held out (false, false).
    return { source: `friend/ui/gt_img_${this.isWon === this.isAttacker ? 'qizhisheng' : 'qizhibai'}` };
  }

  lb_time() {
    return { string: formatDateTime(this.data.dt ?? 0) };
  }

  snatch_name() {
    return { string: this.nameOf('cBaseInfo') };
  }

  lb_desc_0() {
    return { string: this.isWon ? '成功抢夺' : '尝试抢夺' };
  }

  robbed_name() {
    return { string: this.nameOf('bBaseInfo') };
  }

  can_name() {
    return { string: FriendCansLO.get(this.data.level ?? 0)?.name ?? '' };
  }

  lb_desc_1() {
    // A failed attempt ends the same way whoever attacked. After a success, a defender gets the
    // call for revenge, in the same case in which `btn_revenge` is active.
    if (!this.isWon) return { string: '，但是失败了。' };
    return { string: this.isAttacker ? '！' : '，赶紧复仇吧！' };
  }

  btn_revenge() {
    return { active: this.isWon && !this.isAttacker };
  }

  win_player() {
    return { data: { baseInfo: this.sides[0].info } };
  }

  win_player_name() {
    return { string: this.sides[0].info?.name ?? '' };
  }

  win_player_fightCap() {
    return { string: String(this.sides[0].info?.fightCap ?? 0) };
  }

  lose_player() {
    return { data: { baseInfo: this.sides[1].info } };
  }

  lose_player_name() {
    return { string: this.sides[1].info?.name ?? '' };
  }

  lose_player_fightCap() {
    return { string: String(this.sides[1].info?.fightCap ?? 0) };
  }

  cone_win_player() {
    // The flags differ when the player has lost, so the cone marks the loser: here on the left, in
    // `cone_lose_player` on the right.
    return { active: this.isAttacker !== this.isWon };
  }

  cone_lose_player() {
    return { active: this.isAttacker === this.isWon };
  }

  override onUpdateComponentDone(): void {
    const [left, right] = this.sides;
    this.gp_heros.children.forEach((node, i) => {
      // Cell 7, for example, shows `right.team.get(2)`. Cells without a hero are hidden and their
      // data is cleared.
      const hero = i < TEAM_SIZE ? left.team?.get(i) : right.team?.get(i - TEAM_SIZE);
      node.active = hero !== undefined;
      node.getComponent(BaseItem)!.data = hero ? heroLoaderOf(hero) : null;
    });
  }

  replay(): void {
    BattleProxy.Ins.BattlePlayBackRequest({ uuids: [this.data.battleUuid ?? ''] }, [], this.lockButton('record_btn'));
  }

  revenge(): void {
    const { tPlayerId: ownerId, level, cBaseInfo } = this.data;
    const { canList, selfCans } = FriendModule.Ins;
    // The record describes a past fight, so the can's present state is looked up by its owner.
    // Without an entry, `canInfo` is undefined and the first check below stops the revenge.
    const { canInfo } = canList.find(({ playerId }) => playerId === ownerId) ?? {};
    const occupiedCans = selfCans.map((can) => can.canInfo ?? {});
    const obstacle = findHeldCansObstacle(level, occupiedCans);
    const isOwn = ownerId === ownId();
    // The order of the checks decides which reason appears. `SameLevel` doesn't stop players from
    // retaking their own can. The last check requires that this record's attacker still occupies
    // the can, since revenge would otherwise hit someone else.
    if (!canInfo?.level) PopMgr.Ins.showReason(CAN_OBSTACLES.NoCan);
    else if (obstacle && !(isOwn && obstacle === 'SameLevel')) PopMgr.Ins.showReason(CAN_OBSTACLES[obstacle]);
    else if (canInfo.playerId !== cBaseInfo?.playerId) PopMgr.Ins.showReason(CAN_OBSTACLES.Changed);
    else {
      UIMgr.Ins.close('FriendCanRecordPanel');
      UIMgr.Ins.openByName('FriendCanInfoPanel', UILayerType.View, { canInfo, ownerId });
    }
  }

  private get isAttacker(): boolean {
    return this.data.cBaseInfo?.playerId === ownId();
  }

  /** Whether the attacker has won. */
  private get isWon(): boolean {
    return this.data.result === Result.EBattleResultWin;
  }

  /** Both sides of the fight, with the player on the left. */
  private get sides() {
    const { cBaseInfo, bBaseInfo, lTeam, rTeam } = this.data;
    const attacker = { info: cBaseInfo, team: lTeam?.team };
    const defender = { info: bBaseInfo, team: rTeam?.team };
    return this.isAttacker ? [attacker, defender] : [defender, attacker];
  }

  private nameOf(side: 'cBaseInfo' | 'bBaseInfo'): string {
    const { playerId, name = '' } = this.data[side] ?? {};
    return playerId === ownId() ? '你' : name;
  }
}

const ownId = (): number | undefined => PlayerModule.Ins.playerInfo?.playerId;
