import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { JARS } from '#rules/activities/jars';
import { mockOperations, runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * Contents of the open jars, by position. `view=ActView340?kind=3&found` sets the kind of floor and marks its treasure
 * as found.
 */
const FOUND: Readonly<Record<number, number>> = { 2: 4, 7: 1, 8: 5, 9: 2, 13: 6, 15: 4, 20: 3, 21: 1, 26: 5, 27: 4 };

const floor = (address = new URLSearchParams()) => {
  const kind = Number(address.get('kind') ?? 1);
  const treasure = 100 * kind + 1;
  const isFound = address.has('found');
  const zMap = Array.from({ length: JARS }, (_, i) => FOUND[i] ?? (isFound && i === 22 ? treasure : 0));
  BagModule.Ins.addItems([{ code: 30000178, num: 36 }]);
  mockOperations(({ index, next }) => (index === undefined || next ? {} : { code: 1 + (Number(index) % 6) }));
  return runActivity(Code.NanGuaDeng, {
    data: {
      layerNum: 30 + kind,
      poollayerK: kind,
      zMap,
      bigReward: { code: treasure, targeted: isFound ? 1 : 0 },
      extra: { taken: { 102: 3, 201: 1 }, usual: {} },
    },
  });
};

export default {
  ActView340: floor,
  ActView340Chose: floor,
  ActView340RewardPanel: floor,
} satisfies Samples;
