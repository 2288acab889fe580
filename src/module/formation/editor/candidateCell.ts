import { bindComponent, component, componentRef, hidden, itemCell, label, node, sprite } from '#component/kit';

/** Ring around the hero, shown while a finger is held on the hero. */
const progressRing = hidden(sprite('tipsImg', 'ring/trough', { at: [0, 14], scale: 0.5 }, {}));
/** Fills the ring while a finger is held on the hero. */
const progressFill = sprite('progressImg', 'ring/gold', {}, { type: 'filled', fillType: 'radial', fillRange: 0 });

/** A hero in the list of a team editor. */
export const candidateCell = bindComponent(
  node(
    'hero',
    {
      size: [124, 150],
      components: [
        component('LongClickTipsComponent', {
          tipsImg: componentRef('GameSprite', 'tipsImg'),
          progressImg: componentRef('GameSprite', 'progressImg'),
        }),
      ],
    },
    [
      itemCell('baseItemNode', { at: [0, 16] }),
      label('heroName', '', { at: [0, -58], size: [124, 32], style: { size: 22 } }),
      sprite('onPos', 'hero/ui/formation/on', { at: [-44, 52] }),
      { ...progressRing, children: [progressFill] },
    ],
  ),
  'HeroFormationViewHeroItemComponent',
  { baseItemNode: 'BaseItem', heroName: 'Label', onPos: 'Node' },
  { longClickTips: componentRef('LongClickTipsComponent', 'hero') },
);
