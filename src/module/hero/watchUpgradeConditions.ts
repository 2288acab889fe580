import { type CleanupOwner, watchCurrencies } from '../growth/watchCurrencies';
import { SummonerModule, SummonerModuleEventType } from '../summoner/SummonerModule';
import { HeroDermaModule, HeroDermaModuleEventType } from './derma/HeroDermaModule';

/**
 * Calls `update` when something changes that a hero's next upgrade depends on: currencies, the leader or skins. Changes
 * of the hero itself aren't included.
 */
export function watchUpgradeConditions(owner: CleanupOwner, update: () => void): void {
  const updateSoon = () => owner.runOnNextFrame(update);
  watchCurrencies(owner, update);
  owner.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, updateSoon);
  owner.listen(HeroDermaModule.Ins, HeroDermaModuleEventType.DermaInfoUpdate, updateSoon);
}
