import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { MagicalModule } from '../gear/MagicalModule';
import { MagicalProxy } from '../gear/MagicalProxy';
import { playEquipSound } from '../gear/playEquipSound';

/** A hero that can wear a 神器. Heroes can wear a different one in each battle team; `teamId` selects the team. */
export interface Wearer {
  readonly heroUuid: string;
  readonly teamId?: number;
}

/** Returns the 神器 that a hero wears. With `teamId`, returns the one that the hero wears in that battle team. */
export const wornMagicalOf = ({ heroUuid, teamId }: Wearer): Magical | undefined =>
  teamId === undefined
    ? MagicalModule.Ins.getHeroMagical(heroUuid)
    : BattleFormationModule.Ins.getTeamGear(teamId, heroUuid).magical;

/** Returns the uuid of the hero that wears a 神器; '' if there is none. With `teamId`, only that battle team counts. */
export const wearerOf = ({ uuid = '', heroUuid = '' }: Magical, teamId?: number): string =>
  teamId === undefined ? heroUuid : BattleFormationModule.Ins.getTeamMagical(teamId, uuid).heroUuid;

/** Puts a 神器 on a hero. The server takes it off the previous wearer in the same request. */
export function putOn(uuid: string, { heroUuid, teamId }: Wearer, onEnd?: OnEnd): void {
  if (teamId === undefined) MagicalProxy.Ins.PutOnMagicalRequest({ uuid, heroUuid }, [playEquipSound], onEnd);
  else BattleFormationModule.Ins.changeGear({ teamId, heroUuid, type: Entity.EEntityTypeMagical, uuid }, onEnd);
}

export function takeOff(uuid: string, { heroUuid, teamId }: Wearer, onEnd?: OnEnd): void {
  if (teamId === undefined) MagicalProxy.Ins.PutDownMagicalRequest({ uuid }, [], onEnd);
  else BattleFormationModule.Ins.changeGear({ teamId, heroUuid, type: Entity.EEntityTypeMagical, uuid: '' }, onEnd);
}
