/*
 * Supplies the handbook with heroes: tabs by profession, sorted entries and the check for
 * unclaimed points. As with toys, an entry covers a sub type with the codes of all its stars. The
 * category has no lock, and its filters are the numeric keys of the profession table.
 */
import type { TabEntry } from '#component/tab/TabEntry';
import { HeroLO } from '#config/tables/hero';
import { PROFESSION_CONFIG } from '#define/Profession';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';
import { createEntry, type HandBookEntry } from '../album/HandBookEntry';
import { createAllTab, createFilterTab, createSortedEntries, groupCodesBySubType } from './filters';
import { FILTER_ALL, type IHandBoolSelector } from './IHandBoolSelector';

/** Heroes, filtered by profession. */
export class HandBookHeroSelector implements IHandBoolSelector {
  readonly lockTip = '';

  get changeEvents() {
    return [[HeroModule.Ins, EHeroEventType.HeroStarHandBookPoint]] as const;
  }

  listFilters(): TabEntry[] {
    // Leaves out professions without a name, which get no tab.
    const professions = Object.entries(PROFESSION_CONFIG).filter(([, { name }]) => name);
    // The tab's background is named after the last part of the icon's name: an icon ending in
    // '_fire' leads to 'handBook/ui/index_fire'. Keys of an object are strings, hence the
    // conversion to a number that can equal a hero's profession.
    const tabs = professions.map(([key, { tabIcon: icon }]) =>
      createFilterTab(Number(key), icon.slice(icon.lastIndexOf('_') + 1), { icon }),
    );
    return [createAllTab(), ...tabs];
  }

  listEntries(filter: number): HandBookEntry[] {
    const codes = groupCodesBySubType(HeroLO.store.getValues());
    // Codes without a row in the hero table become an empty array, which flatMap drops.
    const heroes = HeroModule.Ins.getHandBookAllConfig().flatMap(({ code }) => HeroLO.get(code) ?? []);
    return createSortedEntries(
      heroes.filter(({ profession }) => filter === FILTER_ALL || profession === filter),
      ({ subType }) =>
        createEntry(Entity.EEntityTypeHero, codes.get(subType) ?? [], {
          hasEverOwned: (code) => HeroModule.Ins.containsHeroInHistroy(code),
          hasClaimablePoint: (code) => HeroModule.Ins.checkHeroHasPoint(code),
          isFirstPoint: (code) => HeroModule.Ins.checkOneHeroIsFirstGetPoint(code),
        }),
    );
  }

  hasClaimablePoint(filter: number): boolean {
    // A set of the professions with something to claim, so the answer needs no search through the
    // heroes.
    const professions = HeroModule.Ins.HeroBookRaceRedPoint;
    return filter === FILTER_ALL ? professions.size > 0 : professions.has(filter);
  }
}
