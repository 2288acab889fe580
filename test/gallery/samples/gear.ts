/*
 * Puts equipment on the sample heroes and passes the gear views either the uuid of a hero, as
 * returned by equipSampleHeroes, or a piece of that hero's equipment.
 */
import { HeroEquipModule } from '#module/gear/HeroEquipModule';
import type { HeroPageData } from '#module/hero/train/heroPages';
import type { EquipDetails } from '#module/heroEquip/HeroEquipDetailView';
import { equipSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

export default {
  HeroEquipMainView: () => {
    equipSampleHeroes();
  },
  HeroEquipSubView: (): HeroPageData => ({ myHeroUuid: equipSampleHeroes() }),
  // Needs a hero with at least two pieces, as index 1 is read without a check.
  HeroEquipUpSectionPanel: () => ({ uuid: HeroEquipModule.Ins.getEquips(equipSampleHeroes())[1].uuid }),
  HeroEquipDetailView: (): EquipDetails => ({ equip: HeroEquipModule.Ins.getEquips(equipSampleHeroes())[0] }),
} satisfies Samples;
