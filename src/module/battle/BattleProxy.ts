/*
 * Passes fight reports from the server to `BattleModule`, which stores each new record and
 * announces it so that the fight can start.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as BattleDefProto from '#proxy/BattleDefProto';
import * as BattleProto from '#proxy/BattleProto';
import { BattleModule } from './BattleModule';

@ProxyRegister
export class BattleProxy extends proxy(BattleProto) {
  static get Ins(): BattleProxy {
    return singleton(BattleProxy);
  }

  /**
   * The same fight may arrive twice: `addNewBattle` ignores it while that fight plays or waits,
   * otherwise it replaces the stored record.
   */
  SBattleInfoPPush(info: BattleProto.SBattleInfoP_Battle_S2C): void {
    BattleModule.Ins.addNewBattle(info);
  }
}

/** Registers the message types of fight reports. */
@ProxyRegister
export class BattleDefProxy extends proxy(BattleDefProto) {
  static get Ins(): BattleDefProxy {
    return singleton(BattleDefProxy);
  }
}
