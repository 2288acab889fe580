import { singleton } from '#extension/base/singleton';
import type { BattleUserCmdType } from './BattleClientDef';
import type { TorchState } from './BattleEntityData';

interface CommandArguments {
  [BattleUserCmdType.TORCH_ATTACK]: { pos: { x: number; y: number; z: number } };
  /**
   * New values for the torch. `attack` is the attack value of the leader. All other fields are the state of the torch.
   */
  [BattleUserCmdType.TORCH_ATTACK_CHANGED]: { entityID: number; attack: number } & TorchState;
}

/** A command of the player during a fight. */
export type BattleUserCmdVo = {
  [T in keyof CommandArguments]: { type: T; args: CommandArguments[T] };
}[keyof CommandArguments];

/** Stores the player's commands until the scene processes them. */
export class BattleUserCmdMgr {
  static get Ins(): BattleUserCmdMgr {
    return singleton(BattleUserCmdMgr);
  }

  private readonly commands: BattleUserCmdVo[] = [];

  push(command: BattleUserCmdVo): void {
    this.commands.push(command);
  }

  getCmdList(): readonly BattleUserCmdVo[] {
    return this.commands;
  }

  clear(): void {
    this.commands.length = 0;
  }
}
