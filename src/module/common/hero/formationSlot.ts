import {
  bindComponent,
  component,
  heroModel,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  type Props,
  row,
  sprite,
  stars,
} from '#component/kit';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';

/** Size of the touch area, which covers the disc and the hero on it. */
const TOUCH_SIZE: [number, number] = [132, 208];

export interface FormationSlotOptions extends Omit<NodeOptions, 'size' | 'anchor' | 'scale'> {
  /** For positions in a row: drawn smaller, and without the icon of the hero's profession. */
  isSmall?: boolean;
  /** Moves the name down. Set for every second position in a row, so that long names don't overlap. */
  isNameLow?: boolean;
  /** Whether no hero can be added here. If so, a free position doesn't show the picture for adding one. */
  isFixed?: boolean;
  props?: Props<ComponentTypes['HeroFormationViewHeroFormationItemComponent']>;
}

/** A position in a formation: a disc and the hero on it. The node's origin is the centre of the disc. */
export function formationSlot(name: string, options: FormationSlotOptions = {}): NodeSpec {
  const { isSmall = false, isNameLow = false, isFixed = isSmall, props, ...nodeOptions } = options;
  const scale = isSmall ? 0.8 : 1;
  const textStyle = { size: 21 / scale, color: 0xfff8e2, outline: 3.6 / scale };
  const heroName = label('heroName', '', { style: textStyle });
  const info = node('infoGroup', {}, [
    sprite('starBg', ''),
    node('stars_line', { at: [0, -19], scale: 1.1 }, [stars('heroStarNode')]),
    node('wayNode', {}, [heroModel('heroNode', { at: [0, -3] }, true)]),
    label('heroLevel', '', { at: [0, 148], style: textStyle }),
    isSmall
      ? { ...heroName, at: [0, isNameLow ? -82 : -50] }
      : row('nameLine', { at: [-4, -46], gap: 2 }, [sprite('heroProfession', ''), heroName]),
  ]);
  const slot = node(
    name,
    { ...nodeOptions, size: TOUCH_SIZE, anchor: [0.5, 0.28], scale, components: [component('GameButton')] },
    [sprite('place', 'hero/ui/formation/place'), ...(isFixed ? [] : [sprite('base', '')]), info],
  );
  return bindComponent(
    slot,
    'HeroFormationViewHeroFormationItemComponent',
    {
      ...(!isFixed && { base: 'GameSprite' }),
      ...(!isSmall && { heroProfession: 'GameSprite', nameLine: 'Node' }),
      infoGroup: 'Node',
      heroLevel: 'Label',
      heroName: 'Label',
      starBg: 'GameSprite',
      heroStarNode: 'Node',
      heroNode: 'Node',
      wayNode: 'Node',
    },
    props,
  );
}
