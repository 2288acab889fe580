import { type CleanupOwner, watchCurrencies } from '../growth/watchCurrencies';
import { SummonerModule, SummonerModuleEventType } from '../summoner/SummonerModule';
import { HeroDermaModule, HeroDermaModuleEventType } from './derma/HeroDermaModule';

/**
 * Calls `update` when the player's currencies, leader or skins change, because the next upgrade of a hero depends on
 * them. Doesn't watch the heroes themselves.
 */
export function watchUpgradeConditions(owner: CleanupOwner, update: () => void): void {
  const updateSoon = () => owner.runOnNextFrame(update);
  watchCurrencies(owner, update);
  owner.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, updateSoon);
  owner.listen(HeroDermaModule.Ins, HeroDermaModuleEventType.DermaInfoUpdate, updateSoon);
}
