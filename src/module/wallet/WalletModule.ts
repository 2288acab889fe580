import { GameDataOrder, onGameData } from '#core/game/gameData';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import type { PlayerMoney_GameDef_S2C } from '#proxy/GameDefProto';
import { registerStore } from '../entity/entityStores';
import { ShownRewards } from '../entity/ShownRewards';

/** The player's currencies. The event type is the currency's code, so listeners can watch a single currency. */
@MVCRegister
@RefClass
export class WalletModule extends BaseModule<Events<number>> {
  static get Ins(): WalletModule {
    return singleton(WalletModule);
  }

  private readonly amounts = new Map<number, number>();

  getCurrency(code: number): number {
    return this.amounts.get(code) ?? 0;
  }

  setCurrency(code: number, amount: number): void {
    if (amount === this.getCurrency(code)) return;
    this.amounts.set(code, amount);
    this.dispatchEvent(code);
  }

  /**
   * Sets the amounts of all currencies. The first amount belongs to the currency with code 1, the second to code 2, and
   * so on.
   */
  updateMoney({ money }: PlayerMoney_GameDef_S2C): void {
    ShownRewards.Ins.applyPending();
    money?.forEach((amount, index) => {
      this.setCurrency(index + 1, amount);
    });
  }

  addAmount(code: number, difference: number): void {
    this.setCurrency(code, Math.max(0, this.getCurrency(code) + difference));
  }

  override onExitGame(): void {
    this.amounts.clear();
  }
}

registerStore(EEntityType_Common_Enum.EEntityTypeMoney, {
  count: (code) => WalletModule.Ins.getCurrency(code),
  changeEvent: (code) => [WalletModule.Ins, code],
  add(gains) {
    for (const { code = 0, num = 0 } of gains) WalletModule.Ins.addAmount(code, num);
  },
  remove(losses) {
    for (const { code = 0, num = 0 } of losses) WalletModule.Ins.addAmount(code, -num);
  },
});

onGameData(GameDataOrder.Wallet, ({ playerInfo }) => {
  if (playerInfo?.playerMoney) WalletModule.Ins.updateMoney(playerInfo.playerMoney);
});
