import type { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { FriendModule } from '../../friend/FriendModule';
import { FriendPetModule } from '../FriendPetModule';

/** Shows the cost of a capture on its button. */
export function showPowerCost(button: ColorCostBtnComponent): void {
  const { powerItem, arrestPowerCost: num } = FriendPetModule.Ins;
  button.showCost({ ...powerItem, num }, FriendModule.Ins.power);
}
