import type { Owner } from '../growth/followPurse';
import { HeroArtifactEventType, HeroArtifactModule } from './HeroArtifactModule';
import { EHeroEquipEventType, HeroEquipModule } from './HeroEquipModule';
import { MagicalModule, MagicalModuleEventType } from './MagicalModule';
import { RuneModule, RuneModuleEventType } from './RuneModule';

/** Lets a view follow all that heroes wear or could wear: the method runs once for all that changed together. */
export function followGear(owner: Owner, update: () => void): void {
  const updateSoon = () => owner.nextFrame(update);
  owner.listen(HeroEquipModule.Ins, EHeroEquipEventType.EquipListUpdate, updateSoon);
  owner.listen(HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactListUpdate, updateSoon);
  owner.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, updateSoon);
  owner.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, updateSoon);
}
