import type { CleanupOwner } from '../growth/watchCurrencies';
import { HeroArtifactEventType, HeroArtifactModule } from './HeroArtifactModule';
import { EHeroEquipEventType, HeroEquipModule } from './HeroEquipModule';
import { MagicalModule, MagicalModuleEventType } from './MagicalModule';
import { RuneModule, RuneModuleEventType } from './RuneModule';

/** Calls `update` when any gear of the player changes, once for all changes of a frame. */
export function watchGear(owner: CleanupOwner, update: () => void): void {
  const updateSoon = () => owner.runOnNextFrame(update);
  owner.listen(HeroEquipModule.Ins, EHeroEquipEventType.EquipListUpdate, updateSoon);
  owner.listen(HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactListUpdate, updateSoon);
  owner.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, updateSoon);
  owner.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, updateSoon);
}
