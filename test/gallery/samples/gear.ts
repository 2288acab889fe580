import { EquipLO } from '#config/tables/equip';
import { HeroEquipModule } from '#module/gear/HeroEquipModule';
import { HeroModule } from '#module/hero/HeroModule';
import type { HeroPageData } from '#module/hero/train/heroPages';
import type { EquipDetails } from '#module/heroEquip/HeroEquipDetailView';
import { raisePack } from '../pack';
import type { Samples } from '../views';

/** The pack, and what it wears. */
function armPack(): string {
  if (!HeroModule.Ins.getHeroInfoRequestDone) raisePack();
  const growth = [
    [62, 5],
    [60, 4],
    [60, 4],
    [58, 4],
  ];
  const equips = HeroModule.Ins.heroList.flatMap(({ uuid: heroUuid, pos = 0 }) =>
    EquipLO.store.getKeys().map((code, i) => {
      const [level, sectionLevel] = pos ? growth[i] : [1, 0];
      return { uuid: `${heroUuid}/${code}`, code, heroUuid, level, sectionLevel };
    }),
  );
  HeroEquipModule.Ins.addEquipList(equips);
  return HeroModule.Ins.uuidListOnPos[0];
}

export default {
  HeroEquipMainView: () => {
    armPack();
  },
  HeroEquipSubView: (): HeroPageData => ({ myHeroUuid: armPack() }),
  HeroEquipUpSectionPanel: () => ({ uuid: HeroEquipModule.Ins.getEquips(armPack())[1].uuid }),
  HeroEquipDetailView: (): EquipDetails => ({ equip: HeroEquipModule.Ins.getEquips(armPack())[0] }),
} satisfies Samples;
