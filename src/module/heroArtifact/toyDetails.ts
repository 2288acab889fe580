import { isExclusiveActive } from '#config/growth/gear/toys';
import type { EntityRecord } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { HeroArtifactLO } from '#config/tables/toy';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { loaderOf } from '../common/hero/heroLook';
import type { HeroDataLoader } from '../entity/loader/HeroDataLoader';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { HeroArtifactModule } from '../gear/HeroArtifactModule';
import { HeroModule } from '../hero/HeroModule';

/** A toy, and where the player looks at it. */
export interface ToyDetails {
  readonly toyInfo?: Toy;
  /** The hero that it is looked at for. */
  readonly heroUUid?: string;
  /** The battle team in which that hero is dressed. */
  readonly teamId?: number;
  /** Who wears it, when that is another player's hero. */
  readonly otherPlayerHeroCode?: number;
  /** The handbook shows the toy of `toyCode`, as if its friend wore it. */
  readonly isHandBook?: boolean;
  readonly toyCode?: number;
  /** A toy that was tapped somewhere; nobody may own it. */
  readonly data?: EntityRecord;
  /** The row of an exchange shop that sells it. */
  readonly goods?: { readonly id: number; readonly cost?: EntityRecord };
}

export const rowOf = ({ isHandBook, toyCode, toyInfo, data }: ToyDetails): HeroArtifactLO | undefined =>
  HeroArtifactLO.get((isHandBook ? toyCode : (toyInfo?.code ?? data?.code)) ?? 0);

/** The player's own record of the toy; nothing for those of others, and for what is only a picture. */
export function ownToy({ isHandBook, toyInfo, otherPlayerHeroCode, data }: ToyDetails): Toy | undefined {
  const isForeign = isHandBook || otherPlayerHeroCode !== undefined || data?.playerId;
  return isForeign ? undefined : HeroArtifactModule.Ins.getArtifact(toyInfo?.uuid);
}

/** The hero that wears the toy: in the team, where it is looked at for one. */
export function wearerOf({ toyInfo, teamId, heroUUid = '' }: ToyDetails): string {
  if (!teamId) return toyInfo?.heroUuid ?? '';
  return BattleFormationModule.Ins.getTeamArtifacrt(teamId, toyInfo?.uuid ?? '', heroUUid) ? heroUUid : '';
}

/** Whether the exclusive part of the toy works for whoever wears it. */
export function isExclusiveOn(details: ToyDetails): boolean {
  if (details.isHandBook) return true;
  const row = rowOf(details);
  const wearer = wearerOf(details);
  if (!row || !wearer) return false;
  return isExclusiveActive(row, HeroModule.Ins.getHero(wearer)?.code ?? details.otherPlayerHeroCode ?? 0);
}

/** The hero that a toy was made for; nothing for a toy that is everybody's friend. */
export function friendOf({ exType }: Pick<HeroArtifactLO, 'exType'>): HeroDataLoader | undefined {
  const hero = exType ? HeroLO.store.find(({ subType }) => subType === exType) : undefined;
  return hero && loaderOf({ code: hero.code });
}
