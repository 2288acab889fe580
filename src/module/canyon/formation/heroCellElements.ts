import {
  bindComponent,
  component,
  componentRef,
  frame,
  hidden,
  itemCell,
  label,
  type NodeSpec,
  node,
  type Props,
  sprite,
  withComponents,
} from '#component/kit';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';

type HeroCellType = 'CanyonFormationHeroItemItem' | 'CanyonHeroBagViewItem';

/** Bar that shows the remaining life of a hero. */
const lifeBar = (): NodeSpec =>
  withComponents(
    frame('life', 'bar/trough', { at: [0, -52], size: [100, 20] }, [
      frame('filling', 'bar/green', { at: [-47, 0], size: [0, 14], anchor: [0, 0.5] }),
    ]),
    component('ProgressBar', { barSprite: componentRef('GameSprite', 'filling'), totalLength: 94 }),
  );

/** Hero cell with the remaining life in this run. */
export const heroWithLife = (
  type: HeroCellType = 'CanyonFormationHeroItemItem',
  props?: Props<ComponentTypes[HeroCellType]>,
): NodeSpec =>
  bindComponent(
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
