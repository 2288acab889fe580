/*
 * Turns the phase and the route results held by `GuildWarModule` into state changes of the
 * soldiers. `init` fills both dictionaries and starts a timer; each tick compares the current
 * phase with the stored one, announces a change, and during the battle looks for fighting soldiers
 * whose route is decided. The manager sets a soldier's state at the start and at the end of a
 * fight; between these, the soldier's own state machine moves it on when a walk is finished.
 * `dispose` has to run when the map closes, or the timer goes on ticking.
 */
import { TimerManager } from '#core/time/TimerManager';
import { Node } from '#engine/scene/Node';
import { Dictionary } from '#extension/collection/Dictionary';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { TimeMgr } from '#extension/time/TimeMgr';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Phase } from '#proxy/GuildProto';
import { isDecided } from '#rules/guildWar/routeState';
import { ROUTES } from '#rules/guildWar/routes';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';
import { RouteMap2Name, GuildWarBattleStatus as Status, GuildWarEntityWithdrawType as Withdraw } from '../GuildWarType';
import { CrystalPos, EntityPos, RouteModel } from '../map/mapPositions';
import { warPicture } from '../map/WarBuildings';
import type { EntityNodeFactory } from './BaseGuildWarEntity';
import { SoldierEntity } from './SoldierEntity';
import { TowerEntity } from './TowerEntity';

/**
 * The index in this array is the team number, so the order matters: 0 is the player's guild, 1 its
 * opponent. `stands` and `rests` are indices into a route's points in `EntityPos`: towers stand at
 * points 1 and 4, soldiers begin at 0 and 5. The soldier states use points 2 and 3 for the meeting
 * and send a winner to the other side's `rests` point, so these numbers have to change together.
 */
const SIDES = [
  { side: 'l', crystal: 'gj_img_lanshuijing', tower: 'gj_img_lanta', color: 'lang', stands: 1, rests: 0 },
  { side: 'r', crystal: 'gj_img_hongshuijing', tower: 'gj_img_hongta', color: 'hong', stands: 4, rests: 5 },
] as const;

const EFFECT_HEIGHT = 60;

/**
 * The animation has the same name as its skeleton: `ui_fangyutaguangyun_lang` is played from
 * `guild_war/spine/eff/ui_fangyutaguangyun_lang`.
 */
const effectOf = (name: string) => ({ name, path: `guild_war/spine/eff/${name}` });

/** Parent nodes for the entities of a map. */
export interface EntityLayers {
  readonly towers: Node;
  readonly soldiers: Node;
}

/** Creates the towers, crystals and soldiers of the guild war, and updates their state once per second. */
export class GuildWarBattleMgr implements EntityNodeFactory {
  private readonly soldiers = new Dictionary<string, SoldierEntity>();
  private readonly towers = new Dictionary<string, TowerEntity>();
  private timer = 0;
  private phase: Phase = Phase.Close;

  init(layers: EntityLayers): void {
    // Clears entities and timer of an earlier call, so `init` can be repeated without doubling
    // them.
    this.dispose();
    for (const [i, { side, crystal, color }] of SIDES.entries()) {
      this.addTower(layers, `crystal_${side}`, crystal, `ui_shuijingguangyun_${color}`, CrystalPos[i]);
    }
    for (const route of ROUTES) {
      const routeKey = RouteMap2Name[route];
      for (const { side, tower, color, stands: towerIndex } of SIDES) {
        this.addTower(
          layers,
          `tower_${routeKey}_${side}`,
          tower,
          `ui_fangyutaguangyun_${color}`,
          EntityPos[routeKey][towerIndex],
        );
      }
      for (const team of [0, 1] as const) this.addSoldier(layers, route, team);
    }
    // Takes over the current phase without an event, so that opening the map doesn't count as a
    // phase change. `updateState` therefore sees no difference, and a battle that is already
    // running needs its soldiers started here.
    this.phase = GuildWarModule.Ins.getCurPhaseInfo().status;
    if (this.phase === Phase.Battle) this.startSoldiers();
    this.updateState();
    this.timer = TimeMgr.Ins.callInterval(1, () => this.updateState());
  }

  dispose(): void {
    TimeMgr.Ins.remove(this.timer);
    this.timer = 0;
    for (const store of [this.soldiers, this.towers]) {
      // Removes from the end until the dictionary is empty, so no index shifts under an entry
      // still to be removed.
      while (store.length) store.removeAt(store.length - 1)?.dispose();
    }
  }

  createNode(name: string, anchorX = 0.5, anchorY = 0.5): Node {
    const node = new Node(name);
    node.setAnchor(anchorX, anchorY);
    return node;
  }

  private addTower(
    { towers }: EntityLayers,
    name: string,
    texture: string,
    effect: string,
    { x, y } = CrystalPos[0],
  ): void {
    const tower = new TowerEntity();
    const appearance = { textureRes: warPicture(texture), effRes: effectOf(effect), effOffsetY: EFFECT_HEIGHT };
    tower.init(towers, { x, y, name, ...appearance }, this);
    this.towers.add(name, tower);
  }

  private addSoldier({ soldiers }: EntityLayers, route: number, team: 0 | 1): void {
    const routeKey = RouteMap2Name[route];
    const { side, rests: startIndex } = SIDES[team];
    const name = `model_${routeKey}_${side}`;
    const soldier = new SoldierEntity();
    const modelRes = ResPathUtils.getCharacterPath(`XB_0${RouteModel[routeKey][team]}`);
    const appearance = { modelRes, action: ROLE_ACTION.DJ, isFlipX: team === 1 };
    // Both −1 values mean "not set yet": `status` changes with the first `setState`, `withdraw`
    // when a fight is won or lost.
    soldier.init(
      soldiers,
      { ...EntityPos[routeKey][startIndex], name, ...appearance, status: -1, route, team, withdraw: -1 },
      this,
    );
    this.soldiers.add(name, soldier);
  }

  private startSoldiers(): void {
    for (const soldier of this.soldiers.getValues()) soldier.setState(Status.Start);
  }

  private updateState(): void {
    const { Ins } = GuildWarModule;
    const { status } = Ins.getCurPhaseInfo();
    if (status !== this.phase) {
      const oldStatus = this.phase;
      this.phase = status;
      // Sends the old phase first and the new one second; `GuildWarMain2View` relies on this
      // order.
      Ins.dispatchEvent(GuildWarEventType.GuildWarStatusUpdate, oldStatus, status);
      if (status === Phase.Battle) this.startSoldiers();
    }
    if (status !== Phase.Battle) return;
    const now = TimerManager.Ins.getServerTime();
    for (const soldier of this.soldiers.getValues()) {
      const route = Ins.getRouteInfoByRouteIndex(soldier.vo.route);
      // Requiring `Fighting` makes each fight end once, since `endFight` moves the soldier to
      // another state. If the route is decided while the soldier is still running to the meeting
      // point, the fight ends on the first tick after it arrives.
      if (soldier.vo.status === Status.Fighting && route && isDecided(route, now)) this.endFight(soldier, route.result);
    }
  }

  private endFight(soldier: SoldierEntity, result: Result | undefined): void {
    // A draw or a missing result has no winner, so the soldier stays where it is and idles.
    if (result !== Result.EBattleResultWin && result !== Result.EBattleResultLose) {
      soldier.setState(Status.Waiting);
      return;
    }
    // The result is seen from team 0. With a loss, the first comparison is false: team 0 gives
    // false === true, so it has lost, and team 1 gives false === false, so it has won.
    const hasWon = (result === Result.EBattleResultWin) === (soldier.vo.team === 0);
    // Must be set before `setState`, because the `FightEnd` state reads `withdraw` as soon as it
    // is entered.
    soldier.vo.withdraw = hasWon ? Withdraw.Advance : Withdraw.FlyAway;
    soldier.setState(Status.FightEnd);
  }
}
