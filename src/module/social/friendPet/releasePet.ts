import { fillMarkup } from '#engine/text/markup';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { CommonModule } from '../../common/CommonModule';
import { FriendPetProxy } from './FriendPetProxy';
import { idOf, type Pet } from './PetState';

/**
 * Asks the player to confirm, then releases the pet. The id is stored before the dialog opens, because the pets can
 * change meanwhile.
 */
export function releasePet(pet: Pet, lockButton: () => OnEnd): void {
  const playerId = idOf(pet);
  CommonModule.Ins.showCommonTip({
    commonTips: fillMarkup('确定释放{0}，释放后立即进行结算打工奖励！', [pet.baseInfo?.name ?? '']),
    clickCB: ({ type }) => type && FriendPetProxy.Ins.ReleasePetRequest({ playerId }, [], lockButton()),
  });
}
