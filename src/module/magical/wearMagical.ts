import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { MagicalModule } from '../gear/MagicalModule';
import { MagicalProxy } from '../gear/MagicalProxy';
import { playEquipSound } from '../gear/playEquipSound';

/**
 * A hero that can wear a relic. `teamId` selects a battle team, because a hero can wear a different relic in each
 * team.
 */
export interface Wearer {
  readonly heroUuid: string;
  readonly teamId?: number;
}

/**
 * Returns the relic that a hero wears. If `teamId` is given, returns the relic that the hero wears in that battle team.
 */
export const wornMagicalOf = ({ heroUuid, teamId }: Wearer): Magical | undefined =>
  teamId === undefined
    ? MagicalModule.Ins.getHeroMagical(heroUuid)
    : BattleFormationModule.Ins.getTeamGear(teamId, heroUuid).magical;

/**
 * Returns the uuid of the hero that wears a relic, or '' if no hero wears it. If `teamId` is given, only the heroes of
 * that battle team count.
 */
export const wearerOf = ({ uuid = '', heroUuid = '' }: Magical, teamId?: number): string =>
  teamId === undefined ? heroUuid : BattleFormationModule.Ins.getTeamMagical(teamId, uuid).heroUuid;

/** Puts a relic on a hero. The server takes it off the previous wearer in the same request. */
export function putOn(uuid: string, { heroUuid, teamId }: Wearer, onEnd?: OnEnd): void {
  if (teamId === undefined) MagicalProxy.Ins.PutOnMagicalRequest({ uuid, heroUuid }, [playEquipSound], onEnd);
  else BattleFormationModule.Ins.changeGear({ teamId, heroUuid, type: Entity.EEntityTypeMagical, uuid }, onEnd);
}

export function takeOff(uuid: string, { heroUuid, teamId }: Wearer, onEnd?: OnEnd): void {
  if (teamId === undefined) MagicalProxy.Ins.PutDownMagicalRequest({ uuid }, [], onEnd);
  else BattleFormationModule.Ins.changeGear({ teamId, heroUuid, type: Entity.EEntityTypeMagical, uuid: '' }, onEnd);
}
