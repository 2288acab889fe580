/*
 * Builds the node trees of a formation board and of the signposts on it. The board component finds
 * its places, and `HeldHero` its marker, through `nodeRef`, so the names given there must match
 * those of the nodes. With `blockTouch`, the marker and the carried hero are left out together
 * with the reference to them.
 */
import { hidden, label, node, nodeRef, type Props, part, type Spot, sprite, type Tree } from '#component/kit';
import type { Parts } from '#engine/layout/Parts';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { type FormationPlaceOptions, formationPlace } from '../../common/hero/formationPlace';

interface BoardOptions extends Spot {
  /** Where each place lies, by its number. */
  spots: readonly (readonly [x: number, y: number])[];
  place?: FormationPlaceOptions;
  props?: Props<Parts['HeroFormationChangePosItemComp']>;
}

const aim = hidden(sprite('aim', 'hero/ui/formation/aim'));

const heldHero = hidden(
  node('model_for_move', {
    parts: [
      part('RoleSpine', { qualityLevel: MODEL_QUALITY.LOW, defaultAction: ROLE_ACTION.PB }),
      part('HeldHero', { aimNode: nodeRef('aim') }),
    ],
  }),
);

/** The places of a formation, on whatever ground. Who stands lower on the screen is in front. */
export function formationBoard(name: string, options: BoardOptions, ground: Tree[] = []): Tree {
  const { spots, place, props, ...spot } = options;
  // Places 2, 4 and so on get a low name unless `place` overrides it; `at` can't be overridden.
  const places = spots.map(([x, y], i) =>
    formationPlace(`pos${i + 1}`, { isNameLow: i % 2 > 0, ...place, at: [x, y] }),
  );
  // Must stay in number order, because the board component takes index + 1 as the position.
  const posNodes = places.map((each) => nodeRef(each.name));
  // Sorts a copy by falling y, so heights 48, -142, 88 are drawn as 88, 48, -142.
  const inDepth = places.toSorted((a, b) => b.at![1] - a.at![1]);
  const isFixed = props?.blockTouch === true;
  const moving = isFixed ? {} : { moveModelNode: nodeRef('model_for_move') };
  return node(
    name,
    { ...spot, parts: [part('HeroFormationChangePosItemComp', { posNodes, ...moving, ...props })] },
    isFixed ? [...ground, ...inDepth] : [...ground, aim, ...inDepth, heldHero],
  );
}

/** Names a rank of the formation. It stands on its point. */
export const signpost = (name: string, text: string, at: [x: number, y: number]): Tree =>
  node(name, { at }, [
    sprite('signpost', 'hero/ui/formation/signpost'),
    label(`lb_${name}`, text, {
      at: [0, 42],
      style: { size: 25, color: 0xfff6d8, outline: 3.4, outlineColor: 0x4a2517 },
    }),
  ]);
