import { findEntityLoader } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { REWARD_STATUS } from '#define/Reward';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import type { TaskRow } from '../../common/TaskRow';
import type { TaskVO } from '../TaskVO';

/** Whether a reward is points, which are shown separately from the other rewards. */
const isPoints = ([type]: readonly number[]): boolean => type === Entity.EEntityTypeExp;

const statusOf = ({ isTarget, isClaimable }: TaskVO): REWARD_STATUS => {
  if (isTarget) return REWARD_STATUS.RECEIVED;
  return isClaimable ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.UNAVAILABLE;
};

function taskRowOf(task: TaskVO, claim: () => void): TaskRow {
  const { code, key, target, config } = task;
  const rewards = config?.rewards?.triples ?? [];
  const [type, pointsCode, num] = rewards.find(isPoints) ?? [];
  const { icon = '', name = '' } = findEntityLoader({ type: type ?? 0, code: pointsCode ?? 0 }) ?? {};
  const status = statusOf(task);
  const openModule = () =>
    JumpMgr.Ins.jumpIfUnlocked(config?.jumpModule ?? 0, Json.parseLoosely(config?.jumpModuleParams));
  return {
    id: code,
    title: config?.name ?? '',
    status,
    key,
    max: target,
    rewards: rewards.filter((reward) => !isPoints(reward)),
    points:
      num === undefined ? undefined : { icon, name: task.type === Type.SecondAchievement ? name : '活跃积分', num },
    btnFunc: status === REWARD_STATUS.AVAILABLE ? claim : openModule,
  };
}

/** Rows for tasks: claimable ones first, claimed ones last. */
export const taskRowsOf = (tasks: readonly TaskVO[], claim: () => void): TaskRow[] =>
  tasks.map((task) => taskRowOf(task, claim)).sort((a, b) => a.status - b.status || a.id - b.id);
