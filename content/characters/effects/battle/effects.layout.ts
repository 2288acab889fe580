import { layout, node, part } from '#engine/layout/kit';
import { BATTLE_EFFECTS, battleSkeleton, isEndless } from './index';

const effect = (name: string, skeleton: string) =>
  layout(
    `battle/prefabs/skill/${name}`,
    node(name, {
      parts: [
        part('SkeletonAnimation', {
          defaultAnimation: name,
          loop: isEndless(name),
          skeletonData: { asset: 'SkeletonData', path: battleSkeleton(skeleton) },
        }),
      ],
    }),
  );

export default Object.entries(BATTLE_EFFECTS).flatMap(([skeleton, effects]) =>
  Object.keys(effects).map((name) => effect(name, skeleton)),
);
