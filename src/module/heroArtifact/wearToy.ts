import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { HeroArtifactEventType, HeroArtifactModule } from '../gear/HeroArtifactModule';
import { HeroArtifactProxy } from '../gear/HeroArtifactProxy';
import { playEquipSound } from '../gear/playEquipSound';

/** Hero for which the player chooses a toy. If `teamId` is set, the hero only wears the toy in this battle team. */
export interface ToyRecipient {
  readonly heroUuid: string;
  readonly teamId?: number;
}

/** Gives a toy to a hero. If another hero wears it, that hero loses it. */
export function putToyOn(uuid: string | undefined, { heroUuid, teamId }: ToyRecipient, onEnd: OnEnd): void {
  if (teamId) changeTeamToy({ heroUuid, teamId }, uuid, onEnd);
  else HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid, heroUuid }, [playEquipSound], onEnd);
}

export function takeToyOff(uuid: string | undefined, { heroUuid, teamId }: ToyRecipient, onEnd: OnEnd): void {
  if (teamId) changeTeamToy({ heroUuid, teamId }, '', onEnd);
  else HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid }, [], onEnd);
}

/** Changes a hero's toy in a battle team. Dispatches the event here, because the toy's own record doesn't change. */
function changeTeamToy(place: ToyRecipient, uuid: string | undefined, onEnd: OnEnd): void {
  BattleFormationModule.Ins.changeGear({ ...place, type: Entity.EEntityTypeHeroArtifact, uuid }, (failure) => {
    onEnd(failure);
    if (!failure) HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyPutOnAndDown);
  });
}
