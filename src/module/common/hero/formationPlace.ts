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

/** What a finger finds of a place: its disc, and whoever stands on it. */
const SIZE: [number, number] = [132, 208];

export interface FormationPlaceOptions extends Omit<NodeOptions, 'size' | 'anchor' | 'scale'> {
  /** For lines of places: smaller, and the name goes without the sign of the hero's profession. */
  isSmall?: boolean;
  /** In a line names stand in turns one below the other, so that long ones have room. */
  isNameLow?: boolean;
  /** Nobody can be put there, so a free place doesn't ask for it. */
  isFixed?: boolean;
  props?: Props<ComponentTypes['HeroFormationViewHeroFormationItemComponent']>;
}

/** A place of a formation: a disc, and the hero on it. Its point is the middle of the disc. */
export function formationPlace(name: string, options: FormationPlaceOptions = {}): NodeSpec {
  const { isSmall = false, isNameLow = false, isFixed = isSmall, props, ...spot } = options;
  const scale = isSmall ? 0.8 : 1;
  const text = { size: 21 / scale, color: 0xfff8e2, outline: 3.6 / scale };
  const heroName = label('heroName', '', { style: text });
  const info = node('infoGroup', {}, [
    sprite('starBg', ''),
    node('stars_line', { at: [0, -19], scale: 1.1 }, [stars('heroStarNode')]),
    node('wayNode', {}, [heroModel('heroNode', { at: [0, -3] }, true)]),
    label('heroLevel', '', { at: [0, 148], style: text }),
    isSmall
      ? { ...heroName, at: [0, isNameLow ? -82 : -50] }
      : row('nameLine', { at: [-4, -46], gap: 2 }, [sprite('heroProfession', ''), heroName]),
  ]);
  const place = node(name, { ...spot, size: SIZE, anchor: [0.5, 0.28], scale, components: [component('GameButton')] }, [
    sprite('place', 'hero/ui/formation/place'),
    ...(isFixed ? [] : [sprite('base', '')]),
    info,
  ]);
  return bindComponent(
    place,
    'HeroFormationViewHeroFormationItemComponent',
    {
      ...(!isFixed && { base: 'GameSprite' }),
      ...(!isSmall && { heroProfession: 'GameSprite', nameLine: 'Node' }),
      ...{ infoGroup: 'Node', heroLevel: 'Label', heroName: 'Label', starBg: 'GameSprite' },
      ...{ heroStarNode: 'Node', heroNode: 'Node', wayNode: 'Node' },
    },
    props,
  );
}
