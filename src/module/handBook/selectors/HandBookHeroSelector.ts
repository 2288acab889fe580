import type { TabEntry } from '#component/tab/TabEntry';
import { HeroLO } from '#config/tables/hero';
import { PROFESSION_CONFIG } from '#define/Profession';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';
import { type HandBookEntry, stampFor } from '../album/HandBookEntry';
import { allTab, codesByKind, filterTab, sortedEntries } from './filters';
import { ALL, type IHandBoolSelector } from './IHandBoolSelector';

/** Heroes, filtered by profession. */
export class HandBookHeroSelector implements IHandBoolSelector {
  readonly lockTip = '';

  get news() {
    return [[HeroModule.Ins, EHeroEventType.HeroStarHandBookPoint]] as const;
  }

  listFilters(): TabEntry[] {
    const professions = Object.entries(PROFESSION_CONFIG).filter(([, { name }]) => name);
    const tabs = professions.map(([key, { tabIcon: icon }]) =>
      filterTab(Number(key), icon.slice(icon.lastIndexOf('_') + 1), { icon }),
    );
    return [allTab(), ...tabs];
  }

  listEntries(filter: number): HandBookEntry[] {
    const codes = codesByKind(HeroLO.store.getValues());
    const heroes = HeroModule.Ins.getHandBookAllConfig().flatMap(({ code }) => HeroLO.get(code) ?? []);
    return sortedEntries(
      heroes.filter(({ profession }) => filter === ALL || profession === filter),
      ({ subType }) =>
        stampFor(Entity.EEntityTypeHero, codes.get(subType) ?? [], {
          hasHad: (code) => HeroModule.Ins.containsHeroInHistroy(code),
          hasPoint: (code) => HeroModule.Ins.checkHeroHasPoint(code),
          isFirst: (code) => HeroModule.Ins.checkOneHeroIsFirstGetPoint(code),
        }),
    );
  }

  hasPoint(filter: number): boolean {
    const professions = HeroModule.Ins.HeroBookRaceRedPoint;
    return filter === ALL ? professions.size > 0 : professions.has(filter);
  }
}
