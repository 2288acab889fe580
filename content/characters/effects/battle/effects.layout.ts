import { component, layout, node } from '#engine/layout/kit';
import { battleSkeleton, isEndless, SKILL_EFFECTS } from './index';

const effectLayout = (name: string, skeleton: string, defaultAnimation = name) =>
  layout(
    `battle/prefabs/skill/${name}`,
    node(name, {
      components: [
        component('SkeletonAnimation', {
          defaultAnimation,
          loop: isEndless(name),
          skeletonData: { asset: 'SkeletonData', path: battleSkeleton(skeleton) },
        }),
      ],
    }),
  );

export default [
  ...Object.keys(SKILL_EFFECTS).map((name) => effectLayout(name, 'skill')),
  // Layout for the effects of fallen units. The default animation is empty, because the caller plays the animation that
  // has the name of the unit's model.
  effectLayout('common_sjt_tx', 'common_sjt_tx', ''),
];
