import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { GameCode } from '#rules/activities/games';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

/** Base class of the mini-games' configs. The red dot of a mini-game shows while the player has games left today. */
abstract class MiniGameConfig implements ActConfig<GameCode> {
  abstract readonly view: string;
  readonly moduleInfo: ActivityHooks<GameCode> = {
    noticeFunc: (code) => (ActivityModule.Ins.getData(code)?.times ?? 0) > 0,
  };
}

@RegisterActConfig(Code.FairyFlying)
export class ActConfig17 extends MiniGameConfig {
  readonly view = 'FlyMoonView';
}

@RegisterActConfig(Code.Elimination)
export class ActConfig1017 extends MiniGameConfig {
  readonly view = 'ChessView';
}

@RegisterActConfig(Code.HitWatermelon)
export class ActConfig2017 extends MiniGameConfig {
  readonly view = 'ActView2017';
}
