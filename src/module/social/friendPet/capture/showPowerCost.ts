import type { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { FriendModule } from '../../friend/FriendModule';
import { FriendPetModule } from '../FriendPetModule';

/** What a capture costs, on its button. */
export function showPowerCost(button: ColorCostBtnComponent): void {
  const { powerItem, arrestPowerCost: num } = FriendPetModule.Ins;
  button.showCost({ ...powerItem, num }, FriendModule.Ins.power);
}
