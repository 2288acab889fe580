import { GameDataOrder, takeGameData } from '#core/game/gameData';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import type { GuideInfo_LoginGame_S2C } from '#proxy/LoginGameProto';

/** Leads a beginner through the game. */
@RefClass
export class GuideModule extends BaseModule {
  static get Ins(): GuideModule {
    return singleton(GuideModule);
  }

  /** The player, or the host, wants none. */
  isSkip = false;
  private info: GuideInfo_LoginGame_S2C | undefined;

  get doneSteps(): Iterable<number> {
    return this.info?.doneSteps ?? [];
  }

  updateGuideInfo(info: GuideInfo_LoginGame_S2C | undefined): void {
    this.info = info;
  }
}

takeGameData(GameDataOrder.Guide, ({ guideInfo }) => GuideModule.Ins.updateGuideInfo(guideInfo));
