/*
 * Lays out the guild boss screen: the boss stands in front of a long robe that carries the life
 * bar and the damage ranking, while two dogs pull at its hem. Header and boss are pinned to the
 * upper edge, the dogs, the hem and the challenge button to the lower one. The robe is pinned to
 * both, so it and the ranking inside take up the additional height of tall screens. Views and
 * renderers look up the nodes by name, so a renamed node needs the same change there.
 */
import {
  bindComponent,
  captionedIconButton,
  component,
  costButton,
  FILL_TO_BOTTOM,
  frame,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  pinnedToScreen,
  playerHead,
  progressBar,
  renderedBy,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';

const uiPath = (name: string): string => `guild/ui/boss/${name}`;

/** Distance from the upper edge to the boss's feet, in pixels. */
const FEET_TOP = 470;

/** Duration of one tug at the robe's hem, back and forth, in seconds. */
const PULL_SECONDS = 1.2;

/**
 * The picture and the number of the rank share one place, since GuildTranscriptRankItem fills only
 * one of them. The row itself takes touches to open the player's card, and the head's own click is
 * switched off.
 */
const rankRow = renderedBy(
  frame('rank', 'panel/card', { size: [554, 66] }, [
    sprite('rank_img', '', { at: [-239, 2], scale: 0.62 }),
    label('rank_lb', '', { at: [-239, 2], size: [60, 40], style: { size: 30, color: TEXT_COLORS.soft } }),
    playerHead('playerHeadNode', { at: [-176, 3], scale: 0.58, props: { clickHead: false } }),
    label('name_lb', '', { at: [-128, 2], align: 'left', size: [220, 40], style: { size: 26 } }),
    label('damage_lb', '', { at: [257, 2], align: 'right', size: [160, 40], style: { size: 30, color: 0xc4301f } }),
  ]),
  'GuildTranscriptRankItem',
  {},
  { touchEnable: true },
);

/**
 * Both headings are 264 from the centre of a node that is 554 wide, which leaves a margin of 13 to
 * its edges (277 - 264).
 */
const heading = (name: string, text: string, align: 'left' | 'right'): NodeSpec =>
  label(name, text, { at: [align === 'left' ? -264 : 264, 0], align, style: { size: 22, color: 0xffd9e6 } });

/** The player's own row of the ranking. */
const ownRankRow = frame('own', uiPath('own'), { size: [554, 56] }, [
  label('my_rank_lb', '', { at: [-239, 2], size: [72, 40], style: { size: 28, color: 0x8a3d0c } }),
  label('my_name_lb', '', { at: [-190, 2], align: 'left', size: [280, 40], style: { size: 26, color: 0x8a3d0c } }),
  label('my_damage_lb', '', { at: [257, 2], align: 'right', size: [160, 40], style: { size: 28, color: 0x8a3d0c } }),
]);

/**
 * The percentage lies over the bar at the same x. showBossLife finds blood_pro and blood_pro_lb by
 * these names.
 */
const lifeBar = frame('life', 'pill/cocoa', { size: [440, 60] }, [
  label('boss_name_lb', '', { at: [-132, 2], size: [140, 44], style: { size: 27, color: TEXT_COLORS.number } }),
  progressBar('blood_pro', { at: [72, 1], size: [262, 32], fill: 'red' }),
  label('blood_pro_lb', '', {
    at: [72, 2],
    style: { size: 24, color: 0xffffff, outline: 3.4, outlineColor: 0x8e1b12 },
  }),
]);

/** Long back part of the boss's robe, which shows the ranking. Dogs pull at its lower edge. */
const robeWithRanking = pinned(
  frame('train', uiPath('train'), { size: [604, 684] }, [
    pinned(lifeBar, { top: 106 }),
    pinned(
      node('headings', { size: [554, 30] }, [
        heading('rank_head', '排名', 'left'),
        heading('damage_head', '总伤害', 'right'),
      ]),
      {
        top: 174,
      },
    ),
    pinned(scrollerList('rank_list', { size: [570, 390], gap: 12, item: rankRow, empty: '还没有人下口' }), {
      top: 208,
      bottom: 88,
    }),
    pinned(ownRankRow, { bottom: 26 }),
  ]),
  { top: 400, bottom: 196 },
);

/**
 * The side gives both the place and the direction. For -1 the dog is at x -286, unmirrored and
 * swaying by an angle of 2; for 1 it is at 286, mirrored and swaying by -2. The outer node keeps
 * the pinned place, while the animation moves only the inner one.
 */
const dogPullingAtHem = (i: 1 | 2, side: -1 | 1): NodeSpec =>
  pinned(
    node(`biter${i}`, { at: [286 * side, 0], size: [10, 10] }, [
      withComponents(
        node(`pull${i}`, {}, [sprite('dog', uiPath(`biter${i}`), { at: [0, 120], scale: [-side, 1] })]),
        component('SwayAnimation', { y: 3, angle: -2 * side, seconds: PULL_SECONDS }),
      ),
    ]),
    { bottom: 13 },
  );

/**
 * Sways with the same duration as the dogs, so that cloth and dogs move in time. With different
 * durations they would drift apart.
 */
const robeHem = pinned(
  node('hem', { size: [660, 90] }, [
    withComponents(sprite('ermine', uiPath('ermine')), component('SwayAnimation', { y: 4, seconds: PULL_SECONDS })),
  ]),
  { bottom: 147 },
);

/**
 * The node is 10 high and anchored at its lower edge, where the model stands. Pinning its top at
 * FEET_TOP - 10 = 460 therefore puts the feet at 470. The mark for a beaten boss starts hidden.
 */
const bossModel = pinned(
  node('boss', { at: [8, 0], size: [10, 10], anchor: [0.5, 0] }, [
    node('model', { scale: [-0.68, 0.68], components: [component('RoleSpine'), component('HeroDynamicModel')] }),
    sprite('boss_killed_img', uiPath('beaten'), { at: [0, 130], scale: 1.5, active: false }),
  ]),
  { top: FEET_TOP - 10 },
);

/**
 * The formation button has a parent of its own because BattleFormationComponent is bound to that
 * node and receives the button from it. The parent has no offset, so the button uses the same
 * coordinates as its neighbours in the header.
 */
const header = pinned(
  node('header', { size: [720, 400] }, [
    title('试炼BOSS', [-174, 98]),
    iconButton('help_btn', 'btn/help', { at: [234, 156] }),
    iconButton('back_btn', 'btn/close', { at: [308, 156] }),
    captionedIconButton('boss_list_btn', uiPath('stages'), '关卡', { at: [-304, -8] }),
    bindComponent(
      node('formation', { size: [10, 10] }, [
        captionedIconButton('formationBtn', uiPath('team'), '布阵', { at: [-304, -122] }),
      ]),
      'BattleFormationComponent',
      {
        formationBtn: 'GameButton',
      },
    ),
    captionedIconButton('reward_btn', uiPath('reward'), '奖励', { at: [304, -8] }),
  ]),
  { top: 0 },
);

/**
 * On a screen with a height of 1280 the margins of the robe leave 1280 - 400 - 196 = 684, the
 * height of its frame. The floor starts at 559, one pixel before the end of the room picture,
 * which is 560 high, so that no seam shows between them.
 */
export default layout(
  'guild/prefabs/view/guildTranscriptMainView',
  screen([
    pinned(sprite('floor', uiPath('floor'), { size: [720, 720] }), { ...FILL_TO_BOTTOM, top: 559 }),
    pinnedToScreen(sprite('room', uiPath('room'), { size: [720, 560] }), { top: 0 }),
    robeWithRanking,
    bossModel,
    dogPullingAtHem(1, -1),
    dogPullingAtHem(2, 1),
    robeHem,
    pinned(costButton('challenge_btn', '挑战', { size: [308, 112] }), { bottom: 22 }),
    header,
  ]),
);
