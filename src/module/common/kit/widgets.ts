/*
 * Builds small layout pieces that show a value: combat power, attributes, skills, time, progress,
 * costs and counts. Every builder returns a tree whose root carries the component in charge, with
 * references to the named nodes inside. Where the root is itself a frame, the component is
 * appended to the parts that the frame already has. Texts and pictures that depend on data start
 * empty.
 */
import { common, frame, ink, label, richText, type Spot, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { node, nodeRef, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';

/** "战力 128.6万" on red. */
export const fightCap = (name: string, { size = [296, 52], ...spot }: Spot = {}): Tree => {
  const style = { size: 27, color: ink.number, outline: 3.4 };
  // The horizontal arrangement places icon, title and number with gaps of 8, so none of them needs
  // a position of its own when the number gets longer.
  const plate = frame(name, 'pill/red', { ...spot, size }, [
    node(
      'fight_line',
      {
        at: [0, 2],
        parts: [part('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center', spacingX: 8 })],
      },
      [
        sprite('fight_icon', `${common}attr/attack`, { size: [42, 42] }),
        label('fight_title', '战力', { style }),
        label('fightCapLabel', '', { style }),
      ],
    ),
  ]);
  const refs = { fightCapLabel: partRef('Label', 'fightCapLabel') };
  // The frame's own parts have to be kept here, otherwise the plate would lose its background.
  return { ...plate, parts: [...plate.parts!, part('CommonFightCapComponent', refs)] };
};

/** An attribute on a light ground. */
export const attrRow = (name: string, { size = [250, 50], ...spot }: Spot = {}): Tree => {
  // Positions count from the middle, so they follow the width. At 250 the icon is at -97, the name
  // starts at -71, and the value ends at 111 in a box 110 wide. That leaves the name 72 before the
  // value's box begins at 1. The width has to stay above 140, or the box has no width left.
  const row = frame(name, 'panel/value', { ...spot, size }, [
    sprite('iconSprite', '', { at: [28 - size[0] / 2, 0], size: [40, 40] }),
    label('attrName', '', { at: [54 - size[0] / 2, 0], anchor: [0, 0.5], style: { size: 25, color: ink.soft } }),
    label('attrValue', '', {
      at: [size[0] / 2 - 14, 0],
      anchor: [1, 0.5],
      size: [size[0] - 140, 40],
      style: { size: 25, horizontalAlign: 'right', wrap: false },
    }),
  ]);
  // The first reference uses the row's own name, since the background sprite is on the root and
  // not on a child.
  const refs = {
    backgroung: partRef('GameSprite', name),
    iconSprite: partRef('GameSprite', 'iconSprite'),
    attrName: partRef('Label', 'attrName'),
    attrValue: partRef('Label', 'attrValue'),
  };
  return { ...row, parts: [...row.parts!, part('HeroAttrItemComponent', refs)] };
};

/** A skill with its kind above and its name below. */
export const skillItem = (name: string, spot: Spot = {}): Tree => {
  const refs = {
    background: partRef('GameSprite', 'background'),
    icon: partRef('GameSprite', 'icon'),
    skillName: partRef('Label', 'skillName'),
    activeSkill: partRef('GameSprite', 'activeSkill'),
    activeSkillLb: nodeRef('activeSkillLb'),
    passiveSkill: partRef('GameSprite', 'passiveSkill'),
    passiveSkillLb: nodeRef('passiveSkillLb'),
  };
  // Builds the node names from the kind: `active` gives `activeSkill` and `activeSkillLb`, which
  // the references above have to match. Both kinds get the same position, so they would overlap if
  // shown together.
  const mark = (kind: 'active' | 'passive', text: string) => [
    sprite(`${kind}Skill`, '', { at: [-28, 64] }),
    label(`${kind}SkillLb`, text, { at: [-28, 65], style: { size: 20, color: 0xffffff, outline: 3 } }),
  ];
  return node(name, { size: [120, 160], ...spot, parts: [part('SkillItemComponent', refs)] }, [
    sprite('background', '', { at: [0, 16] }),
    sprite('icon', '', { at: [0, 16], size: [80, 80] }),
    ...mark('active', '主动'),
    ...mark('passive', '被动'),
    label('skillName', '', { at: [0, -62], size: [130, 30], style: { size: 23, outline: 3 } }),
  ]);
};

/** The time left, on a dark pill. */
export const countdown = (name: string, { size = [150, 38], ...spot }: Spot = {}): Tree => {
  // The text box is 20 narrower than the pill, for example 130 of 150, which leaves 10 free at
  // either end.
  const pill = frame(name, 'pill/dark', { ...spot, size }, [
    label('time', '', { size: [size[0] - 20, size[1]], style: { size: 23, color: ink.light } }),
  ]);
  return { ...pill, parts: [...pill.parts!, part('TimerComponent', { timeLabel: partRef('Label', 'time') })] };
};

/** A ring that fills; its outer radius is 104. */
export const progressRing = (name: string, spot: Spot & { props?: Props<Parts['CircleProgressBar']> } = {}): Tree => {
  const { props, ...place } = spot;
  const refs = { mask: partRef('Mask', 'mask'), progressLb: partRef('Label', 'progressLb') };
  // Only the gold filling is a child of the mask, so the mask decides how much of it is visible
  // while the trough stays whole. The caller's props come last and can replace the radius of 112.
  return node(
    name,
    { size: [220, 220], ...place, parts: [part('CircleProgressBar', { ...refs, radius: 112, ...props })] },
    [
      sprite('trough', `${common}ring/trough`),
      node('mask', { size: [220, 220], parts: [part('Mask')] }, [sprite('filling', `${common}ring/gold`)]),
      label('progressLb', '', { style: { size: 30 } }),
    ],
  );
};

/** A cost as its cell, with what the player has of it. */
export const costItem = (name: string, spot: Spot = {}): Tree => {
  const refs = { base_item: partRef('BaseItem', 'base_item'), costTxt: partRef('RichText', 'costTxt') };
  // The cell's own number is switched off, because the text below it shows the amounts.
  return node(name, { size: [120, 150], ...spot, parts: [part('CommonCostItemComponent', refs)] }, [
    itemCell('base_item', { at: [0, 18], props: { touchEnable: true, isShowNumLabel: false } }),
    richText('costTxt', 0, { at: [0, -56], anchor: [0.5, 0.5], style: { fontSize: 24 } }),
  ]);
};

/** An icon with its count on a pill. */
export const iconWithNum = (name: string, spot: Spot = {}): Tree => {
  const refs = {
    spriteIcon: partRef('GameSprite', 'spriteIcon'),
    labelNum: partRef('RichText', 'labelNum'),
    background: partRef('GameSprite', 'background'),
  };
  // Unlike the frames above, the background is a child here, so it can be smaller than the root:
  // 156 × 44 in 160 × 50.
  return node(name, { size: [160, 50], ...spot, parts: [part('CommonIconWithNumComponent', refs)] }, [
    frame('background', 'pill/cocoa', { size: [156, 44] }),
    sprite('spriteIcon', '', { at: [-58, 2], size: [48, 48] }),
    richText('labelNum', 0, { at: [14, 2], anchor: [0.5, 0.5], style: { fontSize: 25, color: ink.light } }),
  ]);
};
