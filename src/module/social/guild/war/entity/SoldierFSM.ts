/*
 * Holds the one active state of a soldier and replaces it with a fresh object on each change.
 * Calls come from `SoldierEntity.setState`, both for the manager's orders and for a state that has
 * finished its walk.
 */
import { GuildWarBattleStatus as Status } from '../GuildWarType';
import type { SoldierEntity } from './SoldierEntity';
import {
  type BaseSoldierState,
  SoldierFightEndState,
  SoldierFightingState,
  SoldierOverState,
  SoldierStartState,
  SoldierWaitingState,
} from './soldierStates';

const STATE_CLASSES: Readonly<Record<Status, new () => BaseSoldierState>> = {
  [Status.Start]: SoldierStartState,
  [Status.Fighting]: SoldierFightingState,
  [Status.FightEnd]: SoldierFightEndState,
  [Status.Over]: SoldierOverState,
  [Status.Waiting]: SoldierWaitingState,
};

/** State machine of a soldier. */
export class SoldierFSM {
  private state: BaseSoldierState | null = null;

  setState(status: Status, entity: SoldierEntity): void {
    // Disposing clears the old state's entity, so a late movement callback can't switch the
    // soldier any more.
    this.dispose();
    this.state = new STATE_CLASSES[status]();
    this.state.enter(entity);
  }

  dispose(): void {
    this.state?.exit();
    this.state?.dispose();
    this.state = null;
  }
}
