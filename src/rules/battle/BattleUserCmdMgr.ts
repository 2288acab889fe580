import { singleton } from '#extension/base/singleton';
import type { BattleUserCmdType } from './BattleClientDef';
import type { TorchState } from './BattleEntityData';

interface Arguments {
  [BattleUserCmdType.TORCH_ATTACK]: { pos: { x: number; y: number; z: number } };
  /** The summoner's attack, and how it stands with the torch. */
  [BattleUserCmdType.TORCH_ATTACK_CHANGED]: { entityID: number; attack: number } & TorchState;
}

/** What the player does in a fight. */
export type BattleUserCmdVo = { [T in keyof Arguments]: { type: T; args: Arguments[T] } }[keyof Arguments];

/** Keeps the player's commands until the scene takes them. */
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
