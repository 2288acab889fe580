import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { HeroLO } from '#config/tables/hero';
import { PROFESSION_CONFIG } from '#define/Profession';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../../hero/HeroModule';
import type { Places } from '../board/places';
import type { Candidate } from './HeroFormationViewHeroItemComponent';

/** Nobody is left out at first. */
export function offerProfessions(filter: TabBarComponent, choose: (profession: number) => void): void {
  const foreground = 'hero/ui/formation/chosen';
  const professions = Object.entries(PROFESSION_CONFIG).filter(([, { icon }]) => icon);
  filter.onItemSelectCallback = choose;
  filter.setData(professions.map(([index, { icon }]) => ({ index: Number(index), icon, foreground })));
  filter.setIndex(TabBarComponent.NONE, false);
}

/** The rarest first. Whether a hero fights moves it nowhere: the next tap must find it where it was. */
export function heroesToChoose(profession: number): Hero[] {
  const rowOf = ({ code = 0 }: Hero) => HeroLO.get(code);
  const isShown = (hero: Hero) => profession === TabBarComponent.NONE || rowOf(hero)?.profession === profession;
  const rank = (hero: Hero) => [rowOf(hero)?.color ?? 0, rowOf(hero)?.initStar ?? 0, hero.level ?? 0];
  return HeroModule.Ins.heroList.filter(isShown).sort((one, other) => {
    const [mine, its] = [rank(one), rank(other)];
    const first = mine.findIndex((value, i) => value !== its[i]);
    return first < 0 ? 0 : its[first] - mine[first];
  });
}

/** Who shows already is drawn again only when something about that hero has changed. */
export function showCandidates(
  list: ScrollerListComponent,
  heroes: readonly Hero[],
  places: Places,
  open?: (uuid: string) => void,
): void {
  const shown = list.dataProvider as Candidate[];
  const candidates = heroes.map((hero): Candidate => {
    const isOnTeam = places.has(hero.uuid ?? '');
    return { hero, isOnTeam, onHeld: isOnTeam ? open : undefined };
  });
  const isSame = shown.length === candidates.length && shown.every(({ hero }, i) => hero.uuid === heroes[i].uuid);
  if (!isSame) list.dataProvider = candidates;
  else {
    for (const [i, candidate] of candidates.entries()) {
      const { hero, isOnTeam, onHeld } = shown[i];
      const isChanged = hero !== candidate.hero || isOnTeam !== candidate.isOnTeam || onHeld !== candidate.onHeld;
      if (isChanged) list.updateItem(i, candidate);
    }
  }
}
