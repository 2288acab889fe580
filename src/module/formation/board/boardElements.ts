import {
  component,
  hidden,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  nodeRef,
  type Props,
  sprite,
} from '#component/kit';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { type FormationSlotOptions, formationSlot } from '../../common/hero/formationSlot';

interface BoardOptions extends NodeOptions {
  /** Coordinates of each position, in the order of their numbers. */
  coordinates: readonly (readonly [x: number, y: number])[];
  slotOptions?: FormationSlotOptions;
  props?: Props<ComponentTypes['HeroFormationChangePosItemComp']>;
}

const targetMarker = hidden(sprite('aim', 'hero/ui/formation/aim'));

const draggedHero = hidden(
  node('model_for_move', {
    components: [
      component('RoleSpine', { qualityLevel: MODEL_QUALITY.LOW, defaultAction: ROLE_ACTION.PB }),
      component('DraggedHero', { targetMarker: nodeRef('aim') }),
    ],
  }),
);

/** A board with the positions of a formation. Heroes that are lower on the screen are drawn in front. */
export function formationBoard(name: string, options: BoardOptions, backgroundNodes: NodeSpec[] = []): NodeSpec {
  const { coordinates, slotOptions, props, ...nodeOptions } = options;
  const slots = coordinates.map(([x, y], i) =>
    formationSlot(`pos${i + 1}`, { isNameLow: i % 2 > 0, ...slotOptions, at: [x, y] }),
  );
  const posNodes = slots.map((each) => nodeRef(each.name));
  const backToFront = slots.toSorted((a, b) => b.at![1] - a.at![1]);
  const isFixed = props?.blockTouch === true;
  const dragProps = isFixed ? {} : { moveModelNode: nodeRef('model_for_move') };
  return node(
    name,
    { ...nodeOptions, components: [component('HeroFormationChangePosItemComp', { posNodes, ...dragProps, ...props })] },
    isFixed ? [...backgroundNodes, ...backToFront] : [...backgroundNodes, targetMarker, ...backToFront, draggedHero],
  );
}

/** Sign that names a row of the formation. `at` is the foot of its post. */
export const rowSign = (name: string, text: string, at: [x: number, y: number]): NodeSpec =>
  node(name, { at }, [
    sprite('signpost', 'hero/ui/formation/signpost'),
    label(`lb_${name}`, text, {
      at: [0, 42],
      style: { size: 25, color: 0xfff6d8, outline: 3.4, outlineColor: 0x4a2517 },
    }),
  ]);
