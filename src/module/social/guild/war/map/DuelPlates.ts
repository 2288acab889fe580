/*
 * Draws the state of a route at a given time onto the nodes of the map view. `show` asks
 * `getRouteStateAt` for lives and current duel, arranges the two players so that the player's
 * guild is on the left, and then sets heads, winner marks and result picture. Nothing about the
 * route is stored, so the caller has to call `show` again with a later time to move the display
 * on.
 */
import type { BaseView } from '#core/view/BaseView';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { RouteRecord_GuildWar_S2C as Route } from '#proxy/GuildWarProto';
import { type Duel, getOwnResult, getRouteStateAt } from '#rules/guildWar/routeState';
import { PlayerHeadDataComponent } from '../../../../player/head/PlayerHeadDataComponent';
import { GuildWarModule } from '../GuildWarModule';
import { RouteMap2Name } from '../GuildWarType';
import { warPicture } from './WarBuildings';

const RESULT_PICTURES: { readonly [result in Result]?: string } = {
  [Result.EBattleResultWin]: 'gj_img_shengli',
  [Result.EBattleResultLose]: 'gj_img_shibai',
  [Result.EBattleResultDraw]: 'gj_img_ping',
};

const isOwnMember = (playerId: number): boolean => GuildWarModule.Ins.isOwnMember(playerId);

/** Plates that show the current duel of each route and the lives that both sides have left. */
export class DuelPlates {
  constructor(private readonly view: BaseView) {}

  hide(index: number): void {
    this.view.node(`duel_${RouteMap2Name[index]}`).active = false;
  }

  show(route: Route, now: number): void {
    const { index = 0 } = route;
    const routeKey = RouteMap2Name[index];
    const { lives, duel, isDecided } = getRouteStateAt(
      route,
      GuildWarModule.Ins.getMemberCounts(index),
      isOwnMember,
      now,
    );
    this.view.node(`duel_${routeKey}`).active = true;
    this.view.label(`score_${routeKey}_l`).string = String(lives[0]);
    this.view.label(`score_${routeKey}_r`).string = String(lives[1]);
    // Stays undefined while there is no duel or it is undecided. In that case the `jian_` node is
    // shown instead of the result picture.
    const result = duel && isDecided ? getOwnResult(duel, isOwnMember) : undefined;
    const [left, right] = playersOf(duel);
    // The result is seen from the player's guild: a win marks the left head, a loss the right one,
    // and a draw neither.
    this.showHead(`player_${routeKey}_l`, left, result === Result.EBattleResultWin);
    this.showHead(`player_${routeKey}_r`, right, result === Result.EBattleResultLose);
    this.view.node(`jian_${routeKey}`).active = result === undefined;
    const resultSprite = this.view.sprite(`fighting_res_${routeKey}`);
    resultSprite.node.active = result !== undefined;
    if (result !== undefined) resultSprite.source = warPicture(RESULT_PICTURES[result]!);
  }

  private showHead(name: string, playerId: number, hasWon: boolean): void {
    const node = this.view.node(name);
    const baseInfo = GuildWarModule.Ins.getBaseInfo(playerId);
    // Without base info the whole head is hidden. This also covers a missing duel, for which both
    // ids are 0, as long as no player has that id.
    node.active = baseInfo !== undefined;
    node.find('res_icon')!.active = hasWon;
    const head = node.find('playerHead')!.getComponent(PlayerHeadDataComponent)!;
    // Only sets `data` if the player has changed, because setting it redraws the head.
    if (head.data?.playerId !== playerId) head.data = { playerId, baseInfo: { ...baseInfo, level: undefined } };
  }
}

/** Returns the ids of both players in a duel. The member of the player's guild comes first. */
function playersOf({ challenger = 0, beChallenger = 0 }: Duel = {}): [number, number] {
  // If player 9 of the player's guild is challenged by player 7, the result is [9, 7]; if 9 is the
  // challenger, it is [9, 7] as well.
  return isOwnMember(challenger) ? [challenger, beChallenger] : [beChallenger, challenger];
}
