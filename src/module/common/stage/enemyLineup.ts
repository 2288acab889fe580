/*
 * Builds the enemy scene of a stage as a tree of node specs: a room, a light that fades in, a
 * title, and a row with one slot for each place in the formation. The slots differ in name,
 * horizontal position and height of the name label. Texts and some images start empty, and the
 * component bound to a slot gets the child nodes to work with.
 */
import {
  bindComponent,
  component,
  componentRef,
  frame,
  heroModel,
  hidden,
  label,
  type NodeSpec,
  node,
  sprite,
  stars,
  tag,
  withComponents,
} from '#component/kit';
import { FORMATION_SIZE } from '#define/Hero';

const [WIDTH, HEIGHT] = [580, 396];
/**
 * The row is centred on 0. With a formation of 5, for example, the slots would stand at -230,
 * -115, 0, 115 and 230.
 */
const ENEMY_DISTANCE = 115;
const FLOOR_Y = -66;

/**
 * An enemy holding a board with its level. `isNameLow` moves the name down; it is set for every second enemy, so that
 * long names don't overlap.
 */
const enemySlot = (name: string, x: number, isNameLow: boolean): NodeSpec => {
  const nameStyle = { size: 21, color: 0xfff8e2, outline: 3.6 };
  const model = heroModel('heroNode', {}, true);
  // Refers to the model and the crate by node name, so renaming either node means changing its
  // reference here too.
  const heightCrate = component('HeightCrate', {
    character: componentRef('RoleSpine', 'heroNode'),
    crate: componentRef('GameSprite', 'crate'),
  });
  const info = node('infoGroup', {}, [
    sprite('starBg', '', { scale: 0.8 }),
    hidden(sprite('crate', 'lineup/crate', { anchor: [0.5, 0] })),
    node('wayNode', {}, [withComponents(model, heightCrate)]),
    frame('board', 'lineup/board', { at: [0, 12], size: [94, 40] }, [
      label('heroLevel', '', { at: [0, 1], size: [82, 32], style: { size: 22 } }),
    ]),
    node('stars_line', { at: [0, -12], scale: 0.9 }, [stars('heroStarNode')]),
    label('heroName', '', { at: [0, isNameLow ? -60 : -34], style: nameStyle }),
  ]);
  const slotNode = node(name, { at: [x, FLOOR_Y], components: [component('GameButton')] }, [
    sprite('free', 'lineup/chalk', { anchor: [0.5, 0] }),
    info,
  ]);
  // The keys repeat the names of nodes created above, each with the type that the component
  // expects there.
  return bindComponent(
    slotNode,
    'HeroFormationViewHeroFormationItemComponent',
    {
      infoGroup: 'Node',
      heroLevel: 'Label',
      heroName: 'Label',
      starBg: 'GameSprite',
      heroStarNode: 'Node',
      heroNode: 'Node',
      wayNode: 'Node',
      free: 'Node',
    },
    { flipX: true, modelScale: 0.35 },
  );
};

/** The enemies of a stage, drawn as a police line-up. The light goes on after a moment. */
export const enemyLineup = (): NodeSpec =>
  node('lineup', { size: [WIDTH, HEIGHT] }, [
    sprite('room', 'lineup/room'),
    withComponents(
      sprite('light', 'lineup/light', { at: [0, 51] }),
      component('FadeInAnimation', { delay: 0.25, duration: 0.08 }),
    ),
    tag('formation_title', '阵容', { at: [0, 150], size: [120, 40] }),
    ...Array.from({ length: FORMATION_SIZE }, (_, i) =>
      enemySlot(`pos${i + 1}`, (i - (FORMATION_SIZE - 1) / 2) * ENEMY_DISTANCE, i % 2 > 0),
    ),
  ]);
