import { isExclusiveBonusActive } from '#config/growth/gear/toys';
import type { EntityRecord } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { HeroArtifactLO } from '#config/tables/toy';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { heroLoaderOf } from '../common/hero/heroDisplay';
import type { HeroDataLoader } from '../entity/loader/HeroDataLoader';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { HeroArtifactModule } from '../gear/HeroArtifactModule';
import { HeroModule } from '../hero/HeroModule';

/** A toy, and the context in which the player looks at it. */
export interface ToyDetails {
  readonly toyInfo?: Toy;
  /** Uuid of the hero that the toy is shown for. */
  readonly heroUUid?: string;
  /** Battle team for which the toy is shown. If undefined, it is shown for the hero's normal gear. */
  readonly teamId?: number;
  /** Code of the hero that wears the toy, if it belongs to another player. */
  readonly otherPlayerHeroCode?: number;
  /** Whether the handbook shows the toy. The handbook shows the exclusive attributes and skill as active. */
  readonly isHandBook?: boolean;
  /** Code of the toy in the handbook. */
  readonly toyCode?: number;
  /** Data of a tapped toy that the player may not own. */
  readonly data?: EntityRecord;
  /** Offer of the exchange shop that sells the toy. */
  readonly goods?: { readonly id: number; readonly cost?: EntityRecord };
}

export const toyRowOf = ({ isHandBook, toyCode, toyInfo, data }: ToyDetails): HeroArtifactLO | undefined =>
  HeroArtifactLO.get((isHandBook ? toyCode : (toyInfo?.code ?? data?.code)) ?? 0);

/**
 * Returns the player's record of the toy; undefined if the toy belongs to another player or is only shown as an
 * example.
 */
export function findOwnToy({ isHandBook, toyInfo, otherPlayerHeroCode, data }: ToyDetails): Toy | undefined {
  const isForeign = isHandBook || otherPlayerHeroCode !== undefined || data?.playerId;
  return isForeign ? undefined : HeroArtifactModule.Ins.getArtifact(toyInfo?.uuid);
}

/**
 * Returns the uuid of the hero that wears the toy, or '' if none does. With a `teamId`, only this battle team counts.
 */
export function wearerOf({ toyInfo, teamId, heroUUid = '' }: ToyDetails): string {
  if (!teamId) return toyInfo?.heroUuid ?? '';
  return BattleFormationModule.Ins.getTeamArtifacrt(teamId, toyInfo?.uuid ?? '', heroUUid) ? heroUUid : '';
}

/**
 * Whether the toy's exclusive attributes and skill are active. If the toy was made for a certain hero, only that hero
 * can activate them.
 */
export function isExclusivePartActive(details: ToyDetails): boolean {
  if (details.isHandBook) return true;
  const row = toyRowOf(details);
  const wearer = wearerOf(details);
  if (!row || !wearer) return false;
  return isExclusiveBonusActive(row, HeroModule.Ins.getHero(wearer)?.code ?? details.otherPlayerHeroCode ?? 0);
}

/** Returns the hero that the toy was made for; undefined if it suits every hero. */
export function intendedHeroOf({ exType }: Pick<HeroArtifactLO, 'exType'>): HeroDataLoader | undefined {
  const hero = exType ? HeroLO.store.find(({ subType }) => subType === exType) : undefined;
  return hero && heroLoaderOf({ code: hero.code });
}
