import {
  type Attributes,
  addAttributes,
  fromDisplayedAttributes,
  replaceAttributes,
  strengthOf,
} from '#config/growth/attributes';
import { gearBonus, type WornGear } from '#config/growth/gear/gearBonus';
import type {
  Equip_GameDef_S2C as Equip,
  Hero_GameDef_S2C as Hero,
  Magical_GameDef_S2C as Magical,
  Rune_GameDef_S2C as Rune,
  HeroArtifact_GameDef_S2C as Toy,
} from '#proxy/GameDefProto';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroEquipModule } from './HeroEquipModule';
import { MagicalModule } from './MagicalModule';
import { RuneModule } from './RuneModule';

/** Everything that a hero wears. */
export interface HeroGear extends WornGear {
  readonly equips: readonly Equip[];
  readonly toy?: Toy;
  readonly magical?: Magical;
  readonly runes: readonly Rune[];
}

/** Returns what one of the player's heroes wears. Gear that the hero only has in a battle team isn't included. */
export const gearOf = (heroUuid: string | undefined): HeroGear => ({
  equips: HeroEquipModule.Ins.getEquips(heroUuid),
  toy: HeroArtifactModule.Ins.getHeroArtifact(heroUuid),
  magical: MagicalModule.Ins.getHeroMagical(heroUuid),
  runes: RuneModule.Ins.getHeroRunes(heroUuid),
});

/**
 * Returns the attributes and the strength that a hero would have with the gear `after` instead of `before`. `extra`
 * contains further attributes: first those that the hero loses, then those that the hero gains.
 */
export function calculateStatsWithGear(
  hero: Hero,
  before: WornGear,
  after: WornGear,
  extra: readonly [Attributes, Attributes] = [{}, {}],
) {
  const { code = 0, attr } = hero;
  const [bonusBefore, bonusAfter] = [before, after].map((gear) => gearBonus(code, gear));
  const attributeSums = [bonusBefore, bonusAfter].map(({ attributes }, i) => {
    const sum = { ...extra[i] };
    for (const list of attributes) addAttributes(sum, list);
    return sum;
  });
  const sum = replaceAttributes(
    fromDisplayedAttributes(Object.fromEntries(attr ?? [])),
    attributeSums[0],
    attributeSums[1],
  );
  return { sum, fightCap: strengthOf(sum, bonusAfter.skills) };
}
