import { HeroEquipModule } from '#module/gear/HeroEquipModule';
import type { HeroPageData } from '#module/hero/train/heroPages';
import type { EquipDetails } from '#module/heroEquip/HeroEquipDetailView';
import { armPack } from '../sampleHeroes';
import type { Samples } from '../views';

export default {
  HeroEquipMainView: () => {
    armPack();
  },
  HeroEquipSubView: (): HeroPageData => ({ myHeroUuid: armPack() }),
  HeroEquipUpSectionPanel: () => ({ uuid: HeroEquipModule.Ins.getEquips(armPack())[1].uuid }),
  HeroEquipDetailView: (): EquipDetails => ({ equip: HeroEquipModule.Ins.getEquips(armPack())[0] }),
} satisfies Samples;
