import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { presentLap } from '#rules/activities/dice';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

/** There is a die to throw, or a lap's prize to take. */
function noticeFunc(): boolean {
  const { config } = ActivityModule.Ins.getInfo(Code.DiceBoard) ?? {};
  const data = ActivityModule.Ins.getData(Code.DiceBoard);
  if (!config || !data) return false;
  return presentLap(config[3], data).status === REWARD_STATUS.AVAILABLE || EntityDataLoader.Ins.checkEnough(config[1]);
}

@RegisterActConfig(Code.DiceBoard)
export class ActConfig343 implements ActConfig<Code.DiceBoard> {
  readonly view = 'ActView343';
  /** Whoever knows of it may play, whatever its end. */
  readonly moduleInfo = { noticeFunc, isOpen: () => true };
}
