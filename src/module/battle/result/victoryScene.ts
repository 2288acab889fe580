import { component, effect, label, type NodeSpec, node, sprite, withComponents } from '#component/kit';

// Pictures and layout elements that all result views share.

export const resultPicture = (name: string) => `battle/ui/result/${name}`;

export const shadowSprite = sprite('shadow', 'shadow');

export const resultTeam = (name: string, isHappy: boolean, dogs: NodeSpec[]): NodeSpec =>
  node(name, { components: [component('ResultTeam', { isHappy })] }, dogs);

/** Position, scale and direction of each unit of a winning team, from back to front. */
const WINNER_TRANSFORMS = [
  [642, 698, 0.9, -1],
  [84, 702, 0.94, 1],
  [544, 734, 1.1, -1],
  [196, 734, 1.1, 1],
  [344, 754, 1.36, 1],
] as const;

const winnerNode = ([x, y, size, direction]: (typeof WINNER_TRANSFORMS)[number], i: number): NodeSpec =>
  node(`winner${i}`, { at: [x - 360, 640 - y], scale: [size * direction, size] }, [
    shadowSprite,
    node('dog', { scale: 0.5, components: [component('RoleSpine')] }),
    ...(i === WINNER_TRANSFORMS.length - 1
      ? [withComponents(sprite('trophy', resultPicture('trophy'), { at: [80, 142] }), component('PopUpAnimation'))]
      : []),
  ]);

/**
 * The winning team on its podium, with a title effect and falling particles. `source` is the start of both effects'
 * names. `titleName` and `particlesName` are the names of the effects' nodes.
 */
export const victoryScene = (source: string, titleName: string, particlesName: string): NodeSpec =>
  node('win', {}, [
    sprite('podium', resultPicture('podium'), { at: [0, -100] }),
    resultTeam('win_pack', true, WINNER_TRANSFORMS.map(winnerNode)),
    effect(titleName, `${source}_01`, { at: [0, 356] }, { defaultAnimation: `${source}_01` }),
    effect(particlesName, `${source}_02`, { at: [0, 356] }, { defaultAnimation: `${source}_02` }),
  ]);

/** Heading on the upper edge of a group. */
export const groupHeading = (text: string, y: number, picture: string): NodeSpec => ({
  ...sprite('ribbon', picture, { at: [0, y] }),
  children: [
    label('title', text, { at: [0, 7], style: { size: 31, color: 0xfffbea, outline: 4, outlineColor: 0x0f4a47 } }),
  ],
});
