import { getNextToy, getToyStarCost } from '#config/growth/gear/toys';
import { ToyMakerEntryLO } from '#config/tables/toy';
import { HeroArtifactNewUpStar_HeroArtifact_C2S, HeroArtifactPutOn_HeroArtifact_C2S } from '#proxy/HeroArtifactProto';
import { GrabToy_ToyMaker_C2S } from '#proxy/ToyMakerProto';
import { canPay } from '#sandbox/common/trade';
import { hasFreeGrab } from '#sandbox/features/gear/toyMaker';
import { toys } from '#sandbox/features/gear/toys';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { equipBestGear, type GearOwner } from './equipBestGear';

/** Spends all tokens on toys, and gives the best toys to the heroes. */
export function manageToys({ player, ask }: GearOwner): void {
  if (hasFreeGrab(player)) ask(GrabToy_ToyMaker_C2S, { code: 1, num: 1 });
  for (const { type, itemCosts } of ToyMakerEntryLO.store.getValues()) {
    while (canPay(player, itemCosts?.triples ?? [])) ask(GrabToy_ToyMaker_C2S, { code: type, num: 1 });
  }
  equipBestGear(
    player,
    toys,
    (toy) => ({ toy }),
    (uuid, heroUuid) => ask(HeroArtifactPutOn_HeroArtifact_C2S, { uuid, heroUuid }),
  );
  for (const { uuid, code } of formationOf(player).flatMap((hero) => toys.wornBy(player, hero.uuid))) {
    const next = getNextToy(code);
    if (next && canPay(player, getToyStarCost(code)))
      ask(HeroArtifactNewUpStar_HeroArtifact_C2S, { uuid, code: next.code });
  }
}
