import type { CacheArgs, OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroArtifactProxy } from '../../gear/HeroArtifactProxy';
import { MagicalModule } from '../../gear/MagicalModule';
import { MagicalProxy } from '../../gear/MagicalProxy';
import { HeroDermaProxy } from '../../hero/derma/HeroDermaProxy';
import { HeroProxy } from '../../hero/HeroProxy';
import { SummonerDermaProxy } from '../../summoner/SummonerDermaProxy';
import type { HandBookEntry } from './HandBookEntry';

type ClaimRequest = (code: number, cache: CacheArgs, onEnd: OnEnd) => void;

const CLAIM_REQUESTS: Readonly<Partial<Record<Entity, ClaimRequest>>> = {
  [Entity.EEntityTypeHero]: (code, ...rest) => HeroProxy.Ins.GetHeroStarHandBookPointRequest({ code }, ...rest),
  [Entity.EEntityTypeHeroArtifact]: (code, ...rest) =>
    HeroArtifactProxy.Ins.GetHeroArtifactStarPointRequest({ code }, ...rest),
  // `num` is the number of the point to claim: 1 for owning the relic, 2 for its first star, and so on.
  [Entity.EEntityTypeMagical]: (code, ...rest) =>
    MagicalProxy.Ins.ActivateMagicalHandbookRequest(
      { code, num: MagicalModule.Ins.checkMagicHasCanReceive(code)[0] + 1 },
      ...rest,
    ),
  [Entity.EEntityTypeDerma]: (code, ...rest) => HeroDermaProxy.Ins.GetDermaStarPointRequest({ code }, ...rest),
  [Entity.EEntityTypeSummonerDerma]: (code, ...rest) =>
    SummonerDermaProxy.Ins.GetDermaStarPointRequest({ code }, ...rest),
};

/**
 * Stamps whose claim request is running. They are stored here and not in their cells, because a cell may show another
 * stamp before the answer arrives.
 */
const runningClaims = new Set<string>();

/** Claims the next point of a stamp. Calls `onDone` when the player has received it. */
export function claimNextPoint({ type, code }: HandBookEntry, onDone: () => void): void {
  const key = `${type}/${code}`;
  if (runningClaims.has(key)) return;
  runningClaims.add(key);
  CLAIM_REQUESTS[type]?.(code, [onDone], () => runningClaims.delete(key));
}
