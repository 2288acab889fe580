import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { clasp } from '../gear/clasp';
import { HeroArtifactEventType, HeroArtifactModule } from '../gear/HeroArtifactModule';
import { HeroArtifactProxy } from '../gear/HeroArtifactProxy';

/** A hero's place for a toy: its own, or that in a battle team. */
export interface ToyPlace {
  readonly heroUuid: string;
  readonly teamId?: number;
}

/** Whoever had the toy there loses it. */
export function putToyOn(uuid: string | undefined, { heroUuid, teamId }: ToyPlace, onEnd: OnEnd): void {
  if (teamId) place({ heroUuid, teamId }, uuid, onEnd);
  else HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid, heroUuid }, [clasp], onEnd);
}

export function takeToyOff(uuid: string | undefined, { heroUuid, teamId }: ToyPlace, onEnd: OnEnd): void {
  if (teamId) place({ heroUuid, teamId }, '', onEnd);
  else HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid }, [], onEnd);
}

/** The toy's own record says nothing about teams, so its module is told here. */
function place(place: ToyPlace, uuid: string | undefined, onEnd: OnEnd): void {
  BattleFormationModule.Ins.changeGear({ ...place, type: Entity.EEntityTypeHeroArtifact, uuid }, (failure) => {
    onEnd(failure);
    if (!failure) HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyPutOnAndDown);
  });
}
