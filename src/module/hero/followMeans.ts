import { followPurse, type Owner } from '../growth/followPurse';
import { SummonerModule, SummonerModuleEventType } from '../summoner/SummonerModule';
import { HeroDermaModule, HeroDermaModuleEventType } from './derma/HeroDermaModule';

/** Lets a view follow all that a hero's next step hangs on besides the hero: purse, leader and skins. */
export function followMeans(owner: Owner, update: () => void): void {
  const updateSoon = () => owner.nextFrame(update);
  followPurse(owner, update);
  owner.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, updateSoon);
  owner.listen(HeroDermaModule.Ins, HeroDermaModuleEventType.DermaInfoUpdate, updateSoon);
}
