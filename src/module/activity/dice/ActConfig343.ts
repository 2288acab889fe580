import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getCurrentLapPrize } from '#rules/activities/dice';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

/** Whether the player has a die to throw or can claim the reward of a lap. */
function noticeFunc(): boolean {
  const { config } = ActivityModule.Ins.getInfo(Code.DiceBoard) ?? {};
  const data = ActivityModule.Ins.getData(Code.DiceBoard);
  if (!config || !data) return false;
  return (
    getCurrentLapPrize(config[3], data).status === REWARD_STATUS.AVAILABLE ||
    EntityDataLoader.Ins.checkEnough(config[1])
  );
}

@RegisterActConfig(Code.DiceBoard)
export class ActConfig343 implements ActConfig<Code.DiceBoard> {
  readonly view = 'ActView343';
  /** The activity is open as long as the server describes it, even after its end. */
  readonly moduleInfo = { noticeFunc, isOpen: () => true };
}
