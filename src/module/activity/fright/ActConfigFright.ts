import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { HangUpModule } from '../../hangUp/HangUpModule';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { curCycleConfig } from './curCycleConfig';
import { type FrightCode, FrightModule } from './FrightModule';

/** Whether to show the red dot: only if the player has already beaten the challenge's next boss in the campaign. */
function noticeFunc(code: FrightCode): boolean {
  const { currentId } = ActivityModule.Ins.getData(code) ?? {};
  const nextBoss = curCycleConfig(code).find(({ id }) => id === currentId);
  return nextBoss !== undefined && nextBoss.stage < (HangUpModule.Ins.challengeInfo?.sectionId ?? 0);
}

@RegisterActConfig(Code.HalloweenBattle)
export class ActConfig7027 implements ActConfig<FrightCode> {
  readonly view = 'ActViewPVEBarrier';
  readonly defaultData = { currentId: 1 };
  readonly moduleInfo: ActivityHooks<FrightCode> = {
    onDataUpdate: (code, old, data) => FrightModule.Ins.chooseDataToStore(code, old, data),
    noticeFunc,
  };
}

@RegisterActConfig(Code.ExtremeBattle)
export class ActConfig27 extends ActConfig7027 {}
