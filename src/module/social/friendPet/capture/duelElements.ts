/*
 * Builds the node tree shared by the challenge and the rebellion window: a party scene on top,
 * then the name, the strength, a sheet with tips and the main buttons. duelWindow takes the title,
 * height, main caption and extra elements from the calling layout, and the rest is the same for
 * both. The labels, playerHead and identityImg start without content, to be filled at run time, so
 * their node names must stay in step with the code that looks them up.
 */
import {
  button,
  characterModel,
  component,
  costButton,
  heroModel,
  label,
  type NodeSpec,
  node,
  nodeRef,
  row,
  sheet,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';
import { uiPath } from '../petElements';

/**
 * The index of a position is also the number of its place, from place0 to place4. A sixth entry
 * would add both a node and its reference.
 */
const HERO_POSITIONS = [-260, -130, 2, 132, 260] as const;

/**
 * A place holds both a guard and the plate nobody, and the spec hides neither.
 */
const heroNode = (x: number, i: number): NodeSpec =>
  node(`place${i}`, { at: [x, 0] }, [
    sprite('guard_shadow', 'shadow', { scale: 0.5 }),
    node('guard', {}, [heroModel('hero', { scale: 0.33 }, true), sprite('cream', uiPath('cream'), { at: [5, 78] })]),
    sprite('nobody', uiPath('plate'), { at: [0, 10] }),
  ]);

/**
 * Bodyguards gets its places in the same order as HERO_POSITIONS, so reference i points to the
 * node that heroNode named with the same i.
 */
const teamNode = withComponents(
  node('heroList', { at: [0, -234] }, HERO_POSITIONS.map(heroNode)),
  component('Bodyguards', { places: HERO_POSITIONS.map((_, i) => nodeRef(`place${i}`)) }),
);

/** The party scene, 636 × 512 pixels. */
const partyScene: NodeSpec[] = [
  sprite('party', uiPath('party')),
  sprite('bunting', uiPath('bunting'), { at: [0, 196] }),
  characterModel('playerHead', '', { at: [-30, -137], scale: 0.54, props: { animation: 'daiji' } }),
  sprite('table', uiPath('table'), { at: [20, -124] }),
  sprite('cake', uiPath('cake'), { at: [116, -16] }),
  sprite('bib', uiPath('bib'), { at: [-27, -46] }),
  withComponents(
    node('helping', { at: [48, -36] }, [
      sprite('fork', uiPath('fork'), { at: [4, 14], angle: -16 }),
      sprite('mitten', uiPath('mitten'), { at: [-4, -14] }),
    ]),
    component('SwayAnimation', { angle: 9, y: 5, seconds: 1.5 }),
  ),
  teamNode,
];

interface DuelWindowOptions {
  readonly title: string;
  readonly height: number;
  readonly challengeCaption: string;
  /** Elements below the main buttons. `yFromTop` converts a distance from the window's upper edge to a y coordinate. */
  readonly extraElements: (yFromTop: (y: number) => number) => NodeSpec[];
}

/** A window with a player's party, their info, and the team to beat. */
export function duelWindow({ title, height, challengeCaption, extraElements }: DuelWindowOptions): NodeSpec {
  // Measuring from the upper edge keeps the shared part in place whatever the height: 280 becomes
  // y = 210 in a window of 980 and y = 240 in one of 1040. Additional height therefore appears
  // below the main buttons, where extraElements go.
  const yFromTop = (y: number): number => height / 2 - y;
  return window({ title, size: [680, height], closeName: 'closeBtn' }, [
    node('party_place', { at: [0, yFromTop(280)] }, partyScene),
    row('name_line', { at: [-300, yFromTop(584)], anchor: [0, 0.5], gap: 14 }, [
      label('playerName', '', { style: { size: 34 } }),
      sprite('identityImg', ''),
    ]),
    label('identityTips', '', {
      at: [300, yFromTop(584)],
      align: 'right',
      size: [250, 36],
      style: { size: 25, color: TEXT_COLORS.soft },
    }),
    row('strength_line', { at: [-300, yFromTop(630)], anchor: [0, 0.5], gap: 24 }, [
      label('playerLevel', '', { style: { size: 26, color: TEXT_COLORS.stress } }),
      label('playerFightCap', '', { style: { size: 26, color: TEXT_COLORS.soft } }),
    ]),
    sheet({ at: [0, yFromTop(714)], size: [616, 106], background: 'biscuit' }, [
      label('challengeTips', '', { size: [570, 92], style: { size: 26, lineHeight: 38 } }),
    ]),
    button('formationBtn', '布阵', { at: [-200, yFromTop(850)], size: [200, 112], skin: 'blue' }),
    costButton('challengeBtn', challengeCaption, { at: [110, yFromTop(850)], size: [378, 116] }),
    ...extraElements(yFromTop),
  ]);
}
