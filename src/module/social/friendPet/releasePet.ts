import { fillMarkup } from '#engine/text/markup';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { CommonModule } from '../../common/CommonModule';
import { FriendPetProxy } from './FriendPetProxy';
import { idOf, type Pet } from './PetState';

/** Who goes is settled when the question is asked, whoever stands there at the answer. */
export function releasePet(pet: Pet, hold: () => OnEnd): void {
  const playerId = idOf(pet);
  CommonModule.Ins.showCommonTip({
    commonTips: fillMarkup('确定释放{0}，释放后立即进行结算打工奖励！', [pet.baseInfo?.name ?? '']),
    clickCB: ({ type }) => type && FriendPetProxy.Ins.ReleasePetRequest({ playerId }, [], hold()),
  });
}
