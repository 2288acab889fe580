import { typeOfSlot } from '#config/growth/gear/runes';
import { ItemLO } from '#config/tables/item';
import { RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { Json } from '#extension/collection/Json';
import { Compound_Bag_C2S } from '#proxy/BagProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { PutOnRune_Rune_C2S, ResolveRune_Rune_C2S } from '#proxy/RuneProto';
import { items } from '#sandbox/features/bag';
import { isSlotOpen, runes } from '#sandbox/features/gear/runes';
import { formation, type Hero } from '#sandbox/features/heroes/roster';
import { best, type Owner, strengthWith } from './equipBestGear';

/** Fills the rune slots, dissolves the remaining runes, and makes new ones from the material. */
export function manageRunes(owner: Owner): void {
  const { player, ask } = owner;
  const slots = RuneUnlockLO.store.getKeys().filter((pos) => isSlotOpen(player, pos));
  for (const hero of formation(player)) for (const pos of slots) fillSlot(owner, hero, pos);
  const unusedRunes = runes.all(player).filter((rune) => runes.isFree(player, rune));
  if (unusedRunes.length) ask(ResolveRune_Rune_C2S, { costs: unusedRunes.map(({ uuid, num }) => ({ uuid, num })) });
  for (const { code, num } of items(player).items) {
    const { type, effect } = ItemLO.get(code) ?? {};
    const [, [, , required = 0] = []] = Json.parseOnce(effect) ?? [];
    if (type === Prop.EPropTypeGem && num >= required) ask(Compound_Bag_C2S, { code, num: Math.floor(num / required) });
  }
}

function fillSlot({ player, ask }: Owner, hero: Hero, pos: number): void {
  const levelOf = (code: number) => RuneLO.get(code)?.level ?? 0;
  const [wornRune] = runes.wornBy(player, hero.uuid).filter((rune) => rune.pos === pos);
  const betterRunes = runes.all(player).filter(({ code, heroUuid }) => {
    return !heroUuid && RuneLO.get(code)?.type === typeOfSlot(pos) && levelOf(code) > levelOf(wornRune?.code ?? 0);
  });
  const bestRune = best(betterRunes, (rune) => strengthWith(hero, { runes: [rune] }));
  if (bestRune) ask(PutOnRune_Rune_C2S, { uuid: bestRune.uuid, heroUuid: hero.uuid, pos });
}
