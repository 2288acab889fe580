/*
 * Lays out the window in which a player looks for a guild: a street scene, the key figures of the
 * chosen guild, a search field, the list of guilds and the buttons for going back and founding
 * one. The larger parts are built as constants first and put together in the default export.
 * Labels and sprites that are empty here have names by which code can fill them.
 */
import {
  bindComponent,
  button,
  commonButton,
  component,
  componentRef,
  editBox,
  frame,
  greyable,
  guildFlag,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  renderedBy,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';

/**
 * The centre is [340, 542] from the corner, so fromTopLeft(340, 192) gives [0, 350].
 */
const [WIDTH, HEIGHT] = [680, 1084];
/** Converts a position relative to the window's upper left corner into a position relative to the window's centre. */
const fromTopLeft = (x: number, y: number): [x: number, y: number] => [x - WIDTH / 2, HEIGHT / 2 - y];

const uiPath = (name: string): string => `guild/ui/list/${name}`;
/**
 * Sets no model, just the flip. The component is reached through its node name, which guildMascots
 * binds as leader and second.
 */
const dogModel = (name: string): NodeSpec => node(name, { components: [component('RoleSpine', { isFlipX: true })] });

/** y of the street's ground. */
const GROUND_Y = -156;

/** Two dogs, a treat, and the flag of the chosen guild. */
const guildMascots = bindComponent(
  node('delegation', {}, [
    sprite('pole', uiPath('pole'), { at: [236, GROUND_Y + 164] }),
    guildFlag('banner', { at: [236, 84], scale: 0.86 }),
    node('second_place', { at: [236, GROUND_Y + 4] }, [dogModel('second')]),
    node('leader_place', { at: [142, GROUND_Y - 4] }, [dogModel('leader')]),
    sprite('treat', '', { at: [66, -46] }),
  ]),
  'GuildMascots',
  { leader: 'RoleSpine', second: 'RoleSpine', treat: 'GameSprite', banner: 'GuildFlag' },
);

/**
 * Children are drawn in order, which puts the pup between the back and the front of its box; only
 * the pup sways. The bubble is mirrored by its x scale of -1, and the text is its sibling rather
 * than its child so that it stays readable.
 */
const streetScene = node('street', { at: fromTopLeft(340, 192), size: [632, 336], components: [component('Mask')] }, [
  sprite('street_picture', uiPath('street')),
  node('foundling', { at: [-166, GROUND_Y] }, [
    sprite('box_inside', uiPath('box_inside'), { at: [0, 66] }),
    withComponents(
      sprite('pup', uiPath('foundling'), { at: [0, 128] }),
      component('SwayAnimation', { y: 5, seconds: 2.6 }),
    ),
    sprite('box_front', uiPath('box_front'), { at: [0, 54] }),
    label('plea', '求收留', { at: [0, 42], angle: 3, style: { size: 38, color: 0xd23a25 } }),
  ]),
  guildMascots,
  node('speech', { at: [-16, 92] }, [
    frame('speech_bubble', 'bubble/speech', { size: [336, 124], scale: [-1, 1] }),
    label('guildDescLb', '', { at: [0, 6], size: [300, 102], style: { size: 22, lineHeight: 25 } }),
  ]),
]);

/**
 * The name row is anchored at its left end, so level and name grow to the right from x -234. Both
 * figures start at 176, which is the caption's 110 plus 3 characters of 22.
 */
const selectedGuild = frame('topContentGp', 'panel/leather', { at: fromTopLeft(340, 406), size: [632, 80] }, [
  guildFlag('chosen_flag', { at: [-276, 0], scale: 0.42 }),
  row('chosen_name', { at: [-234, 2], anchor: [0, 0.5], gap: 10 }, [
    label('guildLevelLb', '', { style: { size: 26, color: TEXT_COLORS.number } }),
    label('guildNameLb', '', { style: { size: 27, color: TEXT_COLORS.light } }),
  ]),
  ...(
    [
      ['人数：', 'guildPlayerCountLb', 18],
      ['战力：', 'guildFightCapLb', -14],
    ] as const
  ).flatMap(([caption, name, y]) => [
    label(`${name}_caption`, caption, {
      at: [110, y],
      align: 'left',
      style: { size: 22, color: TEXT_COLORS.lightSoft },
    }),
    label(name, '', { at: [176, y], align: 'left', style: { size: 22, color: TEXT_COLORS.lightSoft } }),
  ]),
]);

/**
 * Two buttons lie at the same spot and share a handler, so just one should be active at a time.
 * requireBtn is 16 taller to hold a second line for the requirement. Its children replace those
 * made by commonButton, so the caption has to be declared again under the name text.
 */
const guildRow = renderedBy(
  frame('guild_row', 'panel/card', { size: [620, 92] }, [
    frame('rowBgImg', 'panel/card', { size: [620, 92], color: 0xffeecb }),
    hidden(frame('selectImg', 'panel/card_chosen', { size: [620, 92] })),
    guildFlag('flag', { at: [-268, 2], scale: 0.48 }),
    label('nameLb', '', { at: [-222, 2], align: 'left', size: [186, 40], style: { size: 25 } }),
    label('playerCountLb', '', { at: [10, 2], style: { size: 23 } }),
    label('fightCapLb', '', { at: [106, 2], style: { size: 23, color: TEXT_COLORS.stress } }),
    greyable(commonButton('applyBtn', '加入', { at: [232, 2], size: [142, 62] })),
    {
      ...greyable(commonButton('requireBtn', '加入', { at: [232, 2], size: [142, 78], skin: 'purple' })),
      children: [
        label('requireLb', '', {
          at: [0, 18],
          size: [130, 26],
          style: { size: 20, color: TEXT_COLORS.number, outline: 2.6 },
        }),
        label('text', '', { at: [0, -10], size: [110, 40], style: { size: 27, color: 0xffffff, outline: 3.4 } }),
      ],
    },
  ]),
  'GuildInfoItemComp',
  { applyBtn: 'onApplyTap', requireBtn: 'onApplyTap' },
  { fullEffect: componentRef('GrayEffect', 'applyBtn'), weakEffect: componentRef('GrayEffect', 'requireBtn') },
);

/**
 * Each x counts from the window's left edge and has to follow the row's columns: the list is
 * centred at 340, so 350, 446 and 572 match the row positions 10, 106 and 232.
 */
const COLUMN_HEADINGS = [
  ['联盟名称', 170],
  ['人数', 350],
  ['总战力', 446],
  ['申请', 572],
] as const;

/**
 * Rows of 92 with a gap of 8 repeat every 100, so about four fit into the list's height of 402.
 * The window's close button is called back_btn and the button at the bottom backBtn; they are
 * separate nodes.
 */
export default layout(
  'guild/prefabs/view/guildApplicationView',
  window({ title: '联盟', size: [WIDTH, HEIGHT], color: 'leather', closeName: 'back_btn' }, [
    streetScene,
    selectedGuild,
    editBox('searchContentBox', {
      at: fromTopLeft(264, 486),
      size: [472, 60],
      placeholder: '请输入联盟名称进行查找',
      props: { maxLength: 8 },
    }),
    button('searchBtn', '查找', { at: fromTopLeft(582, 486), size: [146, 64], skin: 'green' }),
    ...COLUMN_HEADINGS.map(([text, x], i) =>
      label(`heading${i}`, text, { at: fromTopLeft(x, 536), style: { size: 21, color: TEXT_COLORS.soft } }),
    ),
    scrollerList('guildListView', {
      at: fromTopLeft(340, 752),
      size: [632, 402],
      gap: 8,
      item: guildRow,
      empty: '没有找到联盟',
      fadesInto: 'cream',
    }),
    button('backBtn', '返回', { at: fromTopLeft(144, 1006), size: [216, 90], skin: 'blue' }),
    button('createBtn', '创建', { at: fromTopLeft(456, 1006), size: [384, 90] }),
  ]),
);
