import { toList } from '#extension/collection/List';
import { DailyFortressModule } from '#module/dailyFortress/DailyFortressModule';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import type { Samples } from '../views';

export default {
  DailyFortressMainView() {
    HangUpModule.Ins.updateChallengeInfo({ sectionId: 130, round: 1 });
    DailyFortressModule.Ins.updateInfo({ cTimes: 3, buyTimes: 0, passed: toList([101, 201, 301]) });
  },
} satisfies Samples;
