/*
 * Builds the screen that TrialBossNewRecordView fills in: the boss with stars above it, the
 * player's heroes around it and the damage on a plate. The view finds model, pack, damage_lb and
 * touch_layer by name, and the layout path must equal its skinName.
 */
import {
  celebrationBackdrop,
  celebrationTitle,
  component,
  label,
  layout,
  node,
  pinned,
  screen,
  sprite,
  tapLayer,
} from '#component/kit';

/** Positions of the player's heroes, from back to front. Those on the right look to the left. */
const HERO_PLACEMENTS = [
  { at: [-282, 52], scale: 0.36 },
  { at: [282, 52], scale: 0.36 },
  { at: [-214, -92], scale: 0.46 },
  { at: [214, -92], scale: 0.46 },
  { at: [0, -160], scale: 0.42 },
] as const;

/**
 * Names run from friend0 to friend4 in placement order. A negative horizontal scale mirrors heroes
 * right of the centre: x 282 with scale 0.36 gives [-0.36, 0.36], while x 0 stays unmirrored.
 */
const heroNode = ({ at: [x, y], scale }: (typeof HERO_PLACEMENTS)[number], i: number) =>
  node(`friend${i}`, { at: [x, y], scale: [x > 0 ? -scale : scale, scale] }, [
    sprite('shadow', 'shadow'),
    node('dog', { components: [component('RoleSpine')] }),
  ]);

const stars = node('stars', {
  at: [0, 216],
  scale: 2.4,
  components: [
    component('GameSpine', { source: 'battle/spine/skill/skill', defaultAnimation: 'buff_stun', loop: true }),
  ],
});

export default layout(
  'trial_boss/prefabs/view/trial_boss_new_record_view',
  screen([
    celebrationBackdrop(120),
    tapLayer('touch_layer'),
    celebrationTitle('ui_xinjilu', 430),
    node('model', {
      at: [0, 74],
      components: [component('RoleSpine'), component('HeroDynamicModel', { isStatic: true })],
    }),
    stars,
    node('pack', { components: [component('CheeringTeam')] }, HERO_PLACEMENTS.map(heroNode)),
    sprite('plate', 'pill/dark', { at: [0, -250], size: [480, 150] }, { type: 'sliced' }),
    label('caption', '今日最高伤害', { at: [0, -216], style: { size: 30, color: 0xffe3b8 } }),
    label('damage_lb', '', {
      at: [0, -272],
      style: { size: 66, color: 0xfff2a6, outline: 5, outlineColor: 0x8e1b12 },
    }),
    pinned(label('hint', '点击任意空白关闭', { style: { size: 24, color: 0xffe3b8 } }), { bottom: 120 }),
  ]),
);
