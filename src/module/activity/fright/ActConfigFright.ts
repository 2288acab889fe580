import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { HangUpModule } from '../../hangUp/HangUpModule';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { type FrightCode, FrightModule, type Ladder } from './FrightModule';

/** Whoever waits next has lost against the player in the campaign already, or nobody has been looked at yet. */
function isWeak({ currentId, stages = [] }: Ladder): boolean {
  const next = stages[currentId - 1];
  return stages.length === 0 || (next !== undefined && next < (HangUpModule.Ins.challengeInfo?.sectionId ?? 0));
}

@RegisterActConfig(Code.HalloweenBattle)
export class ActConfig7027 implements ActConfig<FrightCode> {
  readonly view = 'ActViewPVEBarrier';
  readonly moduleInfo: ActivityHooks<FrightCode> = {
    onDataUpdate: (code, old, data) => FrightModule.Ins.keep(code, old, data),
    noticeFunc: (code) => {
      const data = ActivityModule.Ins.getData(code);
      return data !== undefined && isWeak(data);
    },
  };
}

@RegisterActConfig(Code.ExtremeBattle)
export class ActConfig27 extends ActConfig7027 {}
