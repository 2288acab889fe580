import { itemLoaderOf } from '#component/item/entities';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getHonorRows, type SuperChest } from '#rules/activities/honor';
import { hasClaimableReward } from '#rules/activities/passes';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import { ActivityModule } from '../common/ActivityModule';
import { passOf } from './passes';

/**
 * Returns how full the chest after the honor pass's last level is, what it contains, and whether the player can claim
 * it.
 */
export function superChestState() {
  const [, chest] = ActivityModule.Ins.getInfo(Code.HonorOrder)?.config ?? [];
  const { exp = 0 } = ActivityModule.Ins.getData(Code.HonorOrder) ?? {};
  const pass = passOf(Code.HonorOrder);
  if (!chest || !pass) return undefined;
  const [points, times] = chest;
  const lastLevel = getHonorRows().length;
  const filled = pass.state.level - lastLevel;
  return {
    points,
    times,
    filled: Math.max(0, filled),
    /** Points collected towards the next filling. */
    collected: filled < 0 ? 0 : filled < times ? exp : points,
    isDue: hasClaimableReward(pass.levels.slice(lastLevel), pass.state),
    contents: describeSuperChest(chest),
  };
}

const rewardTextOf = (rewards: readonly EntityTriple[]): string =>
  rewards
    .map(toRecord)
    .map((reward) => `${itemLoaderOf(reward)?.name}×${reward.num}`)
    .join('、');

const describeSuperChest = ([points, times, free, paid]: SuperChest): string[] => [
  `满级后，每${points}荣耀积分装满一次，最多${times}次。`,
  `每次获得：${rewardTextOf(free)}。`,
  ...(isPaymentAllowed() ? [`激活后还有：${rewardTextOf(paid)}。`] : []),
];
