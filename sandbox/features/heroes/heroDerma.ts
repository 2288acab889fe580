/*
 * Keeps the skins that a player owns and lets heroes wear them. A skin is bought with
 * `ActiveDerma`, which pays and then grants it, so it arrives through the same store as a skin
 * from any other reward. Owning a skin is enough to change a hero's attributes, so the store
 * pushes the heroes concerned; wearing one only sets the code on the hero.
 */
import { HeroDermaLO, HeroLO } from '#config/tables/hero';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HeroDermaProto from '#proxy/HeroDermaProto';
import { grant, pay, registerStore } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { claimHandbookPoint } from './handbook';
import { findHero, type Hero, heroesOf } from './rosterOf';
import { addStatSource, pushHeroes } from './strength';

const { EEntityTypeDerma } = EEntityType_Common_Enum;

const ownedDermas = playerState('heroDermas', (): number[] => []);

export const toDermaList = (player: Player) => ownedDermas(player).map((code) => ({ code }));

/**
 * Compares subtypes, not codes, because a hero's code changes with its stars while the skin should
 * still fit.
 */
const isDermaOf = ({ subType }: HeroDermaLO, { code }: Hero): boolean => subType === HeroLO.get(code)?.subType;

/** Adds the attributes of all skins that the player owns for a hero, not only of the skin that the hero wears. */
addStatSource((player, hero) => ({
  attributes: ownedDermas(player)
    .flatMap((code) => HeroDermaLO.get(code) ?? [])
    .filter((row) => isDermaOf(row, hero))
    .map(({ attr }) => Json.parse(attr) ?? []),
}));

registerStore(EEntityTypeDerma, {
  count: (player, code) => (ownedDermas(player).includes(code) ? 1 : 0),

  add(player, code, _num, reward) {
    // A skin is owned once at most. A duplicate adds nothing to the reward, and `_num` has no
    // effect.
    if (ownedDermas(player).includes(code)) return;
    // Must come before `pushHeroes`, because the stat source above reads this list.
    ownedDermas(player).push(code);
    reward.heroDermas ??= [];
    reward.heroDermas.push({ code });
    const row = HeroDermaLO.get(code);
    // A code without a row matches no hero, so nobody's attributes are sent again.
    const heroesWithSkin = heroesOf(player).filter((hero) => row && isDermaOf(row, hero));
    pushHeroes(player, heroesWithSkin);
  },

  take() {
    throw new Error("Skins can't be used as a price");
  },
});

handleRequests(HeroDermaProto, {
  ActiveDerma({ player }, { code = 0 }) {
    const row = HeroDermaLO.get(code);
    if (!row) throw new RequestError(ErrorCode.LookNotOwned);
    // Stands before the payment, so a repeated request doesn't charge for a skin that is already
    // owned.
    if (ownedDermas(player).includes(code)) return {};
    const clientCost = pay(player, Json.parse(row.costs) ?? []);
    return { clientCost, clientReward: grant(player, [[EEntityTypeDerma, code, 1]]) };
  },

  WearDerma({ player }, { heroUuid, code = 0 }) {
    const hero = findHero(player, heroUuid);
    const row = HeroDermaLO.get(code);
    // Code 0 takes the skin off and needs no ownership. Any other code must have a row, be owned
    // and fit the hero's subtype.
    const canWear = code === 0 || (row && ownedDermas(player).includes(code) && isDermaOf(row, hero));
    if (!canWear) throw new RequestError(ErrorCode.LookNotOwned);
    hero.dermaCode = code;
    return {};
  },

  GetDermaStarPoint({ player }, { code = 0 }) {
    const isOwned = ownedDermas(player).includes(code);
    const points = HeroDermaLO.get(code)?.starPoint ?? 0;
    return { clientReward: claimHandbookPoint(player, EEntityTypeDerma, code, { isOwned, points }) };
  },
});
