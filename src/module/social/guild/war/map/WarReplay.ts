import { TimerManager } from '#core/time/TimerManager';
import type { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { LogMgr } from '#extension/event/LogMgr';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { getSecondsUntilCrystalsFall, isDecided, type Route } from '#rules/guildWar/routeState';
import { ROUTES } from '#rules/guildWar/routes';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarBattleStatus } from '../GuildWarType';
import { DuelPlates } from './DuelPlates';
import type { IGuildWarBattleExpression, WarMap } from './express/GuildWarBattleExpression';
import { GuildWarBattleExpressionMgr } from './express/GuildWarBattleExpressionMgr';
import { ModelNum } from './mapPositions';
import { getCurrentRouteState } from './routeTimes';
import { WarBuildings } from './WarBuildings';

const HIDDEN_X = 9999;

/**
 * Plays the battle on the map. `show` draws the current state, and `continueBattle` updates it once per second.
 * Subclasses of `GuildWarBattleExpression` animate the soldiers.
 */
export class WarReplay {
  private readonly buildings: WarBuildings;
  private readonly duelPlates: DuelPlates;
  private readonly expressions: IGuildWarBattleExpression[] = [];
  private crystalTimer = 0;
  private hasEnded = false;

  /** `onEnd` is called when the crystals fall. If the crystals have already fallen, `show` calls `onEnd`. */
  constructor(
    private readonly view: BaseView & WarMap,
    private readonly onEnd: () => void,
  ) {
    this.buildings = new WarBuildings(view);
    this.duelPlates = new DuelPlates(view);
  }

  show(): void {
    this.clear();
    const { Ins } = GuildWarModule;
    const hasBegun = Ins.getCurPhaseInfo().status >= Status.Battle;
    for (let slot = 1; slot <= ModelNum; slot++) this.view.node(`model_0${slot}`).setPosition(HIDDEN_X, 0);
    for (const index of ROUTES) {
      const route = hasBegun ? Ins.getRouteInfoByRouteIndex(index) : undefined;
      this.duelPlates.hide(index);
      const isOver = route && getCurrentRouteState(route).status >= GuildWarBattleStatus.FightEnd;
      this.buildings.showRoute(index, isOver ? route.result : undefined);
    }
    const match = hasBegun ? Ins.getMyGuildBattleInfo() : undefined;
    const isFinished = (route: Route) => getCurrentRouteState(route).status === GuildWarBattleStatus.Waiting;
    this.hasEnded = match !== undefined && Ins.myRecords.every(isFinished);
    this.buildings.showCrystals(this.hasEnded ? match?.result : undefined);
    this.showFeathers(false);
    if (match) {
      this.playExpression(GuildWarBattleStatus.Fighting);
      this.continueBattle();
    }
    if (this.hasEnded) this.onEnd();
  }

  /** Updates the battle on the map. Called once per second from the start of the battle. */
  continueBattle(): void {
    const { Ins } = GuildWarModule;
    const now = TimerManager.Ins.getServerTime();
    for (const route of Ins.myRecords) {
      const { index = 0 } = route;
      const isFighting = Ins.battleStatus.getValue(index) === GuildWarBattleStatus.Fighting;
      if (isFighting && isDecided(route, now)) {
        LogMgr.log(`${index}路战斗结束`);
        this.playExpression(GuildWarBattleStatus.FightEnd, index, getCurrentRouteState(route).elapsed);
        this.buildings.showRoute(index, route.result, true);
        AudioMgr.Ins.playSound(AudioConfig.CriticalHit);
        this.duelPlates.hide(index);
      } else if (Ins.opponent && (isFighting || !isDecided(route, now))) this.duelPlates.show(route, now);
      else this.duelPlates.hide(index);
    }
    this.showFeathers(true);
    this.scheduleCrystalFall();
  }

  clear(): void {
    for (const each of this.expressions.splice(0)) each.clear();
    this.view.stopTimer(this.crystalTimer);
    this.crystalTimer = 0;
  }

  private playExpression(
    status: GuildWarBattleStatus.Fighting | GuildWarBattleStatus.FightEnd,
    route?: number,
    elapsed?: number,
  ): void {
    const expression = GuildWarBattleExpressionMgr.Ins.getExpress(status);
    this.expressions.push(expression);
    expression.play(this.view, route, elapsed);
  }

  /** Shows flying feathers on the routes where soldiers are fighting. */
  private showFeathers(isBattle: boolean): void {
    for (const index of ROUTES) {
      const isFighting = GuildWarModule.Ins.battleStatus.getValue(index) === GuildWarBattleStatus.Fighting;
      this.view.node(`feathers_0${index}`).active = isBattle && isFighting;
    }
  }

  private scheduleCrystalFall(): void {
    const { battleStatus, myRecords } = GuildWarModule.Ins;
    if (this.hasEnded || this.crystalTimer || !myRecords.length) return;
    const delay = getSecondsUntilCrystalsFall(
      ROUTES.map((route) => battleStatus.getValue(route) ?? GuildWarBattleStatus.Start),
    );
    if (delay !== undefined) this.crystalTimer = this.view.runLater(delay, () => this.endBattle());
  }

  private endBattle(): void {
    this.crystalTimer = 0;
    this.hasEnded = true;
    for (const route of ROUTES) GuildWarModule.Ins.battleStatus.setValue(route, GuildWarBattleStatus.Waiting);
    this.buildings.showCrystals(GuildWarModule.Ins.getMyGuildBattleInfo()?.result, true);
    this.onEnd();
  }
}
