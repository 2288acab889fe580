import {
  bindComponent,
  component,
  frame,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  progressBar,
  sprite,
  withComponents,
} from '#component/kit';

export const uiPath = (name: string): string => `guild/ui/hall/${name}`;

/**
 * Converts a position relative to the screen's upper left corner into a position relative to the screen's centre. Both
 * refer to the shortest supported screen.
 */
export const fromTopLeft = (x: number, y: number): [x: number, y: number] => [x - 360, 640 - y];

interface BuildingOptions {
  /**
   * Touch area of the building. `x` and `y` are measured from the upper left corner of the shortest supported screen.
   */
  readonly touchArea: readonly [x: number, y: number, width: number, height: number];
  /** Pictures of the building, positioned by the middle of their lower edge. */
  readonly pictures: readonly NodeSpec[];
  readonly caption: string;
  /** Centre of the signboard, measured from the upper left corner of the shortest supported screen. */
  readonly signPosition: readonly [x: number, y: number];
  /**
   * Point to which the red dot's position is relative. By default, this is the centre of `touchArea`. Set another point
   * if the red dot would otherwise not touch the picture of the building.
   */
  readonly redDotOrigin?: readonly [x: number, y: number];
}

/** Picture of a building. `x` and `y` are the middle of its lower edge. */
export const buildingSprite = (name: string, x: number, y: number): NodeSpec =>
  sprite(name, uiPath(name), { at: [x, y], anchor: [0.5, 0] });

export function building(
  name: string,
  { touchArea, pictures, caption, signPosition, redDotOrigin }: BuildingOptions,
): NodeSpec {
  const [x, y, width, height] = touchArea;
  const [pointX, pointY] = redDotOrigin ?? [x + width / 2, y + height / 2];
  const centre = fromTopLeft(pointX, pointY);
  const anchor: [number, number] = [(pointX - x) / width, 1 - (pointY - y) / height];
  const [signX, signY] = fromTopLeft(...signPosition);
  const captionWidth = caption.length - 0.4 * (caption.match(/[A-Z]/g)?.length ?? 0);
  const signboard = frame('signboard', uiPath('signboard'), {
    at: [signX - centre[0], signY - centre[1]],
    size: [captionWidth * 30 + 48, 54],
  });
  const captionLabel = label('caption', caption, { at: [0, 3], style: { size: 28, color: 0xfff6dc, outline: 3.2 } });
  const content = node('inside', { at: [-centre[0], -centre[1]] }, [...pictures]);
  return node(name, { at: centre, size: [width, height], anchor, components: [component('GameButton')] }, [
    content,
    { ...signboard, children: [captionLabel] },
  ]);
}

/** Guild member who walks between two points of a path. */
export const villager = (name: string, from: number, to: number, y: number): NodeSpec => {
  const [left, height] = fromTopLeft(from, y);
  return bindComponent(
    node(name, { at: [left, height], active: false }, [
      sprite('shadow', uiPath('shadow')),
      node('model', { components: [component('RoleSpine')] }),
    ]),
    'Villager',
    { model: 'RoleSpine' },
    { from: left, to: fromTopLeft(to, y)[0] },
  );
};

/** The guild boss, behind bars. */
export const cagedBoss = (at: NodeOptions['at']): NodeSpec =>
  node('prisoner', { at }, [
    sprite('cupboard', uiPath('cupboard'), { anchor: [0.5, 0] }),
    node('cell', { at: [0, 116], size: [152, 168], components: [component('Mask')] }, [
      withComponents(
        node('boss_model', { at: [4, -84], scale: 0.36 }),
        component('RoleSpine'),
        component('HeroDynamicModel'),
      ),
    ]),
    sprite('bars', uiPath('bars'), { anchor: [0.5, 0] }),
    label('boss_name_lb', '', { at: [0, 230], size: [130, 28], style: { size: 20, color: 0xfff6dc, outline: 3.2 } }),
    progressBar('blood_pro', { at: [0, 200], size: [200, 28], fill: 'red', props: { aniDuration: 0.4 } }),
    label('blood_pro_lb', '', { at: [0, 201], style: { size: 22, color: 0xffffff, outline: 3 } }),
  ]);
