/*
 * Builds the node tree that `ParcelPanel` fills and animates by node name. Pictures and texts that
 * depend on the hero start empty and are set while the parcel is closed. The order of the children
 * matters: the hero stands between the back and the front of the parcel, and the opening effect
 * comes after the content it covers.
 */
import {
  attrRow,
  button,
  component,
  effect,
  FILL_SCREEN,
  frame,
  heroModel,
  label,
  list,
  type NodeSpec,
  node,
  pinned,
  screen,
  sprite,
  withComponents,
} from '#component/kit';

const uiPath = (name: string): string => `hero/ui/newHeroGet/${name}`;

/** Positions and scales of the team. Heroes on the right are mirrored to face left. */
const TEAM_POSITIONS = [
  { at: [-234, -68], scale: 0.41 },
  { at: [244, -74], scale: 0.41 },
  { at: [-304, -140], scale: 0.44 },
  { at: [308, -144], scale: 0.44 },
] as const;

/** Adds an entrance animation that starts when the parcel opens. */
const withPopUp = (tree: NodeSpec, delay: number, depth = 90): NodeSpec =>
  withComponents(tree, component('PopUpAnimation', { enabled: false, delay, depth, duration: 0.28 }));

/**
 * `CheeringTeam` finds the `RoleSpine` inside each of these nodes and switches off those without a
 * hero. A negative horizontal scale mirrors a member with positive x: at x 244 the scale is
 * [-0.41, 0.41]. The delays rise by 0.05 seconds, from 0.18 for the first member to 0.33 for the
 * fourth, so they pop up one after another.
 */
const teamMember = ({ at: [x, y], scale }: (typeof TEAM_POSITIONS)[number], i: number): NodeSpec =>
  withPopUp(
    node(`friend${i}`, { at: [x, y], scale: [x < 0 ? scale : -scale, scale] }, [
      node('dog', { components: [component('RoleSpine')] }),
    ]),
    0.18 + i * 0.05,
  );

/**
 * The attribute grid fits two columns, since 234 + 8 + 234 is exactly its width of 476. Two rows
 * take 48 + 6 + 48 = 102 of the 104 pixels in height.
 */
const heroInfoCard = (): NodeSpec =>
  frame('heroAttrBg', uiPath('label'), { at: [0, -316], size: [500, 200] }, [
    frame('titleBg', uiPath('hdxwj_img_hfhong'), { at: [0, 65], size: [492, 66] }),
    sprite('heroQualityImg', '', { at: [-200, 65] }),
    label('heroName', '', {
      at: [-150, 65],
      align: 'left',
      size: [226, 56],
      style: { size: 36, outline: 3.4 },
    }),
    sprite('heroProfessionImg', '', { at: [110, 65], size: [50, 50] }),
    sprite('heroRaceGroup', '', { at: [190, 65] }),
    list('heroAttrList', {
      at: [0, -32],
      size: [476, 104],
      type: 'grid',
      gap: [8, 6],
      item: attrRow('heroAttr', { size: [234, 48] }),
    }),
  ]);

/** An open parcel and the hero that jumps out of it. `titleEffect` is the effect with the title. */
export const parcelScreen = (titleEffect: string): NodeSpec =>
  screen([
    pinned(sprite('heroBgImg', uiPath('sunny'), { size: [720, 1280] }), FILL_SCREEN),
    effect('effect1', '', { at: [0, 120] }),
    node('pack', { components: [component('CheeringTeam')] }, TEAM_POSITIONS.map(teamMember)),
    sprite('parcelBack', uiPath('parcel_back'), { at: [0, -106] }),
    node('modelGroup', {}, [withPopUp(heroModel('heroDynamicModel', { at: [6, -146], scale: 0.92 }), 0, 160)]),
    sprite('boxImg', uiPath('parcel_front'), { at: [0, -256] }),
    heroInfoCard(),
    effect('effect2', '', { at: [0, 200] }),
    effect('titleEffect', titleEffect, { at: [0, 470] }, { defaultAnimation: titleEffect }),
    effect('openEffect', '', { at: [0, -136] }),
    withComponents(
      button('closeBtn', '确定', { at: [0, -520], size: [260, 88] }),
      component('FadeInAnimation', { delay: 0.4 }),
    ),
  ]);
