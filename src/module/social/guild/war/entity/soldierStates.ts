import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { RouteMap2Name, GuildWarBattleStatus as Status, GuildWarEntityWithdrawType as Withdraw } from '../GuildWarType';
import { EntityPos } from '../map/mapPositions';
import type { SoldierEntity } from './SoldierEntity';

const routePointsOf = ({ vo }: SoldierEntity) => EntityPos[RouteMap2Name[vo.route]];

/** Position to which a beaten soldier flies, by team. */
const FLIGHT_TARGETS = [
  { x: 500, y: 450 },
  { x: -500, y: -450 },
] as const;

/** Base class of a soldier's states. */
export abstract class BaseSoldierState {
  isComplete = false;
  protected entity: SoldierEntity | null = null;

  enter(entity: SoldierEntity): void {
    this.entity = entity;
  }

  exit(): void {}

  abstract getStateEnum(): Status;

  dispose(): void {
    this.entity = null;
    this.isComplete = false;
  }

  /** Enters the next state, unless this state has been left already. */
  protected enterNextState(next: Status): void {
    if (!this.entity) return;
    this.isComplete = true;
    this.entity.setState(next);
  }
}

/** Runs to the point where both soldiers meet. */
export class SoldierStartState extends BaseSoldierState {
  override enter(entity: SoldierEntity): void {
    super.enter(entity);
    entity.playAction(Action.PB, true, true);
    entity.moveTo([routePointsOf(entity)[entity.vo.team === 0 ? 2 : 3]], () => this.enterNextState(Status.Fighting));
  }

  override getStateEnum = () => Status.Start;
}

/** Stands still and repeats one animation. */
abstract class StandingState extends BaseSoldierState {
  protected abstract readonly action: string;

  override enter(entity: SoldierEntity): void {
    super.enter(entity);
    entity.playAction(this.action, true, true);
    entity.updatePosition();
    this.isComplete = true;
  }
}

export class SoldierFightingState extends StandingState {
  protected override readonly action = Action.GJ;
  override getStateEnum = () => Status.Fighting;
}

/** The winner runs to the far end of the route, the loser flies off the map. */
export class SoldierFightEndState extends BaseSoldierState {
  override enter(entity: SoldierEntity): void {
    super.enter(entity);
    const { team, withdraw } = entity.vo;
    entity.playAction(Action.PB, true, true);
    if (withdraw === Withdraw.FlyAway) entity.flyTo(FLIGHT_TARGETS[team], () => this.enterNextState(Status.Waiting));
    else entity.moveTo([routePointsOf(entity)[team === 0 ? 5 : 0]], () => this.enterNextState(Status.Over));
  }

  override getStateEnum = () => Status.FightEnd;
}

export class SoldierOverState extends StandingState {
  protected override readonly action = Action.DJ;
  override getStateEnum = () => Status.Over;
}

/** Stands idle after a lost or drawn fight. */
export class SoldierWaitingState extends StandingState {
  protected override readonly action = Action.DJ;
  override getStateEnum = () => Status.Waiting;
}
