import { followPurse, type Owner } from '../growth/followPurse';
import { SummonerModule, SummonerModuleEventType } from '../summoner/SummonerModule';
import { HeroDermaModule, HeroDermaModuleEventType } from './derma/HeroDermaModule';

/**
 * Calls `update` when something changes that a hero's next upgrade depends on: currencies, the leader or skins. Changes
 * of the hero itself aren't included.
 */
export function followMeans(owner: Owner, update: () => void): void {
  const updateSoon = () => owner.nextFrame(update);
  followPurse(owner, update);
  owner.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, updateSoon);
  owner.listen(HeroDermaModule.Ins, HeroDermaModuleEventType.DermaInfoUpdate, updateSoon);
}
