import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { MagicalLO } from '#config/tables/magical';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as Magical from '#proxy/MagicalProto';
import { canPay } from '#sandbox/common/trade';
import { magicals, type OwnedMagical } from '#sandbox/features/gear/magicals';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { equipBestGear, type GearOwner } from './equipBestGear';

/** Gives the best relics to the heroes, and uses the others as material for upgrades. */
export function manageMagicals(owner: GearOwner): void {
  const { player, ask } = owner;
  equipBestGear(
    player,
    magicals,
    (magical) => ({ magical }),
    (uuid, heroUuid) => ask(Magical.PutOnMagical_Magical_C2S, { uuid, heroUuid }),
  );
  for (const { uuid } of formationOf(player).flatMap((hero) => magicals.wornBy(player, hero.uuid))) {
    engraveMagical(owner, magicals.requirePiece(player, uuid));
    while (upgradeMagical(owner, magicals.requirePiece(player, uuid))) {}
  }
}

function engraveMagical({ player, ask }: GearOwner, { uuid, isEngraved }: OwnedMagical): void {
  const itemCode = MagicalUtil.magicalSkillItemCodeList.find((code) =>
    canPay(player, [[EEntityType_Common_Enum.EEntityTypeItem, code, 1]]),
  );
  if (itemCode && !isEngraved) ask(Magical.EngraveMagical_Magical_C2S, { uuid, itemCode, pos: 1 });
}

/** Number of levels that a relic gains before it gets its next star. */
const LEVELS_PER_STAR = 2;

/** Upgrades a relic by a star or some levels. Returns false if there is too little material. */
function upgradeMagical(owner: GearOwner, { uuid, level, starLevel, positions }: OwnedMagical): boolean {
  const totalStars = positions.reduce((sum, position) => sum + position.level, 0);
  if (level <= LEVELS_PER_STAR * (totalStars + 1)) {
    const costs = chooseMaterials(owner, 1);
    if (costs.length) owner.ask(Magical.UpGradeMagical_Magical_C2S, { uuid, costs });
    return costs.length > 0;
  }
  const nextPosition = positions.find((position) => MagicalUtil.isMagicalCanUpStar({ starLevel }, position));
  const required = nextPosition ? MagicalUtil.getMagicalUpStarCostNum(nextPosition.pos, nextPosition.level + 1) : 0;
  const costs = chooseMaterials(owner, required);
  if (!nextPosition || !required || costs.reduce((sum, { num }) => sum + num, 0) < required) return false;
  owner.ask(Magical.UpStarMagical_Magical_C2S, { uuid, pos: nextPosition.pos, level: nextPosition.level + 1, costs });
  return true;
}

/** Selects up to `count` unused relics as material, starting with the lowest colour. */
function chooseMaterials({ player }: GearOwner, count: number) {
  const colorOf = ({ code }: OwnedMagical) => MagicalLO.get(code)?.color ?? 0;
  let remaining = count;
  return magicals
    .allPieces(player)
    .filter((relic) => magicals.isUnused(player, relic))
    .sort((a, b) => colorOf(a) - colorOf(b))
    .flatMap(({ uuid, num }) => {
      const usedCount = Math.min(remaining, num);
      remaining -= usedCount;
      return usedCount ? { uuid, num: usedCount } : [];
    });
}
