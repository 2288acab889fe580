import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { mockOperations, runActivity } from '../activities';
import type { Samples } from '../views';

export default {
  ActView343: () => {
    BagModule.Ins.addItems([{ code: 30000177, num: 28 }]);
    mockOperations(({ times }) => ({ steps: times === 1 ? [4] : [3, 1, 6, 2, 5, 4, 3, 6, 1, 2] }));
    return runActivity(Code.DiceBoard, {
      data: { id: 20, round: 12, targeted: [1, 3, 6, 10] },
    });
  },
} satisfies Samples;
