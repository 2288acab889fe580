import { runeTypeOfSlot } from '#config/growth/gear/runes';
import { ItemLO } from '#config/tables/item';
import { RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { Json } from '#extension/collection/Json';
import { Compound_Bag_C2S } from '#proxy/BagProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { PutOnRune_Rune_C2S, ResolveRune_Rune_C2S } from '#proxy/RuneProto';
import { playerItems } from '#sandbox/features/bag';
import { isRuneSlotOpen, runes } from '#sandbox/features/gear/runes';
import { formationOf, type Hero } from '#sandbox/features/heroes/rosterOf';
import { findBest, type GearOwner, strengthWithGear } from './equipBestGear';

/** Fills the rune slots, dissolves the remaining runes, and makes new ones from the material. */
export function manageRunes(owner: GearOwner): void {
  const { player, ask } = owner;
  const slots = RuneUnlockLO.store.getKeys().filter((pos) => isRuneSlotOpen(player, pos));
  for (const hero of formationOf(player)) for (const pos of slots) fillSlot(owner, hero, pos);
  const unusedRunes = runes.allPieces(player).filter((rune) => runes.isUnused(player, rune));
  if (unusedRunes.length) ask(ResolveRune_Rune_C2S, { costs: unusedRunes.map(({ uuid, num }) => ({ uuid, num })) });
  for (const { code, num } of playerItems(player).items) {
    const { type, effect } = ItemLO.get(code) ?? {};
    const [, [, , required = 0] = []] = Json.parseOnce(effect) ?? [];
    if (type === Prop.EPropTypeGem && num >= required) ask(Compound_Bag_C2S, { code, num: Math.floor(num / required) });
  }
}

function fillSlot({ player, ask }: GearOwner, hero: Hero, pos: number): void {
  const levelOf = (code: number) => RuneLO.get(code)?.level ?? 0;
  const [wornRune] = runes.wornBy(player, hero.uuid).filter((rune) => rune.pos === pos);
  const betterRunes = runes.allPieces(player).filter(({ code, heroUuid }) => {
    return !heroUuid && RuneLO.get(code)?.type === runeTypeOfSlot(pos) && levelOf(code) > levelOf(wornRune?.code ?? 0);
  });
  const bestRune = findBest(betterRunes, (rune) => strengthWithGear(hero, { runes: [rune] }));
  if (bestRune) ask(PutOnRune_Rune_C2S, { uuid: bestRune.uuid, heroUuid: hero.uuid, pos });
}
