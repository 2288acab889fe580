import {
  frame,
  hidden,
  itemCell,
  label,
  node,
  type Props,
  part,
  partRef,
  sprite,
  type Tree,
  wired,
  withParts,
} from '#component/kit';
import type { Parts } from '#engine/layout/Parts';

type HeroCell = 'CanyonFormationHeroItemItem' | 'CanyonHeroBagViewItem';

/** What a hero has left of its life, as in a fight. */
const lifeBar = (): Tree =>
  withParts(
    frame('life', 'bar/trough', { at: [0, -52], size: [100, 20] }, [
      frame('filling', 'bar/green', { at: [-47, 0], size: [0, 14], anchor: [0, 0.5] }),
    ]),
    part('ProgressBar', { barSprite: partRef('GameSprite', 'filling'), totalLength: 94 }),
  );

/** A hero of the run, with its wounds. */
export const woundedHero = (type: HeroCell = 'CanyonFormationHeroItemItem', props?: Props<Parts[HeroCell]>): Tree =>
  wired(
    node('hero', { size: [124, 146] }, [
      itemCell('baseItemNode', { at: [0, 14] }),
      sprite('onPos', 'hero/ui/formation/on', { at: [-44, 52] }),
      lifeBar(),
      hidden(
        frame('fallen', 'pill/red', { at: [0, -50], size: [104, 36] }, [
          label('lb_fallen', '已倒下', { at: [0, 1], style: { size: 21, color: 0xffffff, outline: 2.8 } }),
        ]),
      ),
    ]),
    type,
    { baseItemNode: 'BaseItem', onPos: 'Node', life: 'ProgressBar', fallen: 'Node' },
    props,
  );
