/*
 * Gives 100 labels a new number in each frame, and measures the time of a frame and the heap kept
 * after 2,000 more. The labels hang on the shared engine root, so they are destroyed at the end.
 */
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { MathLabel } from '#extension/component/MathLabel';
import { limitRow, medianTimes } from './measure';
import { heapGrowthOf } from './memory';

/** Measures labels whose numbers change in every frame, like countdowns and life bars. */
export default function measureLabels() {
  const numbers = Array.from({ length: 100 }, () => {
    const node = new Node();
    engine.root.addChild(node);
    return node.addComponent(MathLabel, { fontSize: 24 });
  });
  // About 2,800 frames run in total, so the numbers keep five digits throughout.
  let time = 10_000;
  const runFrames = (frames: number) => {
    for (let i = 0; i < frames; i++) {
      time++;
      for (const number of numbers) number.value = time;
      engine.step(1 / 60);
    }
  };

  const { frame } = medianTimes({ frame: () => runFrames(1) }, 401, 400);
  const memoryGrowth = heapGrowthOf(() => runFrames(2000));
  engine.root.destroyAllChildren();
  engine.step(0);
  return [
    limitRow('100 labels with a new number each frame', frame, 0.5),
    limitRow('Memory kept after 2,000 such frames', memoryGrowth, 100, 'KB'),
  ];
}
