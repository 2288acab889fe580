/*
 * Runs the jar activity with a floor on which some jars are open. The URL picks the kind of floor
 * and whether its treasure is found, and all three views share the same set-up. The bag and the
 * mocked answers are prepared before the activity runs.
 */
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { JARS_PER_FLOOR } from '#rules/activities/jars';
import { mockOperations, runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * Contents of the open jars, by position. `view=ActView340?kind=3&found` sets the kind of floor and marks its treasure
 * as found.
 */
const OPENED_JARS: Readonly<Record<number, number>> = {
  2: 4,
  7: 1,
  8: 5,
  9: 2,
  13: 6,
  15: 4,
  20: 3,
  21: 1,
  26: 5,
  27: 4,
};

const runJarFloor = (urlParams = new URLSearchParams()) => {
  const floorType = Number(urlParams.get('kind') ?? 1);
  const treasureCode = 100 * floorType + 1;
  const isFound = urlParams.has('found');
  // Position 22 is missing from `OPENED_JARS`, so the treasure can go there. With `kind=3&found`
  // it holds 301; without `found` it holds 0, like the other unlisted positions.
  const zMap = Array.from(
    { length: JARS_PER_FLOOR },
    (_, i) => OPENED_JARS[i] ?? (isFound && i === 22 ? treasureCode : 0),
  );
  BagModule.Ins.addItems([{ code: 30000178, num: 36 }]);
  // Opening jar 7 answers with code 1 + 7 % 6 = 2, so codes range from 1 to 6. A request without
  // an index, or with `next`, gets an empty answer.
  mockOperations(({ index, next }) => (index === undefined || next ? {} : { code: 1 + (Number(index) % 6) }));
  return runActivity(Code.NanGuaDeng, {
    data: {
      layerNum: 30 + floorType,
      poollayerK: floorType,
      zMap,
      bigReward: { code: treasureCode, targeted: isFound ? 1 : 0 },
      extra: { taken: { 102: 3, 201: 1 }, usual: {} },
    },
  });
};

export default {
  ActView340: runJarFloor,
  ActView340Chose: runJarFloor,
  ActView340RewardPanel: runJarFloor,
} satisfies Samples;
