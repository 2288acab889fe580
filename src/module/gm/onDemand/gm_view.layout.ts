/*
 * Describes the GM window as a tree of nodes: a tab bar above a sheet that holds the pages. The
 * catalogue's entries are passed as props to the command lists, which repeat one row template, and
 * that row's parameter list repeats one input template. Components get their parts by node name,
 * so a renamed node must also be renamed in the bind maps and references. The pages are built
 * before GMMain's props, which take the page names from them.
 */
import {
  bindComponent,
  button,
  column,
  component,
  componentRef,
  editBox,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  nodeRef,
  pillMarker,
  plainTab,
  scroller,
  sheet,
  sprite,
  tabBar,
  window,
  withComponents,
} from '#component/kit';
import { battleCommands, debugCommands, resourceCommands } from './catalogue';
import type { GMCommandItem } from './GMCommandItem';

/**
 * Positions count from the centre of the parent with y pointing up, so a page reaches from -305 to
 * 305 across and from 450 at the top to -450.
 */
const WIDTH = 610;
const HEIGHT = 900;
const INPUTS_WIDTH = WIDTH - 24;

/**
 * Separates the rows of a command list as well as the inputs within a row. GMInput receives the
 * same gap and row width as paramsList, so the two agree.
 */
const INPUT_GAP = 8;

const commandInput = withComponents(
  editBox('item_params', { size: [INPUTS_WIDTH, 54] }),
  component('GMInput', { rowWidth: INPUTS_WIDTH, gap: INPUT_GAP }),
);

/**
 * The centre at 30 - 305 = -275 puts the 60 pixel wide button flush with the row's left edge. The
 * second star lies over the empty one, and only the second is bound in the row.
 */
const favouriteButton: NodeSpec = node(
  'btn_add',
  { at: [30 - WIDTH / 2, 0], size: [60, 60], components: [component('CommonButtonComponent')] },
  [sprite('empty', 'star/large_empty'), sprite('btn_collectIcon', 'star/large')],
);

/**
 * The caption starts at -239 and is 392 wide, so it ends at 153, just before the green button,
 * which starts at 167.
 */
const commandRow = bindComponent(
  column('command', { background: 'panel/card', gap: 4, padding: [0, 10], size: [WIDTH, 80] }, [
    node('head', { size: [WIDTH, 60] }, [
      favouriteButton,
      label('lb_name', '', { at: [66 - WIDTH / 2, 0], align: 'left', size: [392, 50], style: { size: 27 } }),
      button('btn_ok', '开启', { at: [WIDTH / 2 - 76, 0], size: [124, 58], skin: 'green' }),
    ]),
    list('paramsList', { size: [INPUTS_WIDTH, 54], gap: INPUT_GAP, item: commandInput }),
  ]),
  'GMCommand',
  {
    lb_name: 'Label',
    paramsList: 'ListView',
    btn_ok: 'GameButton',
    btn_add: 'CommonButtonComponent',
    btn_collectIcon: 'GameSprite',
  },
);

/** Command list that fills a page below the first `top` pixels. */
const commandList = (viewName: string, items: GMCommandItem[] = [], top = 0): NodeSpec => {
  const height = HEIGHT - top;
  // Anchored at its top edge and placed at the top of the scroller, so that added rows extend the
  // list downwards.
  const rows = list('rows', {
    at: [0, height / 2],
    anchor: [0.5, 1],
    size: [WIDTH, height],
    type: 'vertical',
    gap: INPUT_GAP,
    item: commandRow,
  });
  // Moving the centre down by half of `top` keeps the lower edge on the page's edge. With top = 72
  // the height is 828 and the centre -36, so the list reaches from 378 to -450.
  return bindComponent(
    scroller(viewName, { at: [0, -top / 2], size: [WIDTH, height] }, rows),
    'GMCommandListData',
    { rows: 'ListView' },
    { viewName, items },
  );
};

/**
 * The prefix keeps a page's name apart from that of the list inside it, such as page_debug and
 * debug.
 */
const page = (name: string, parts: NodeSpec[]): NodeSpec => node(`page_${name}`, { size: [WIDTH, HEIGHT] }, parts);

/**
 * `y` is the distance from the top of the page down to the middle of the field. At 32 a field
 * covers 3 to 61, which leaves room for a list that starts at 72.
 */
const textField = (name: string, placeholder: string, x: number, y: number, width: number): NodeSpec =>
  editBox(name, { at: [x, HEIGHT / 2 - y], size: [width, 58], placeholder });

const submitButton = (name: string, caption: string, y: number): NodeSpec =>
  button(name, caption, { at: [WIDTH / 2 - 74, HEIGHT / 2 - y], size: [148, 58], skin: 'green' });

/**
 * The fields are centred at -194 and 32. The second ends at 142, before the submit button, which
 * starts at 157.
 */
const textFieldPair = (names: readonly [string, string], hints: readonly [string, string], y: number): NodeSpec[] =>
  names.map((name, i) => textField(name, hints[i], -194 + 226 * i, y, 220));

const pages = [
  page('collection', [commandList('collection')]),
  page('debug', [commandList('debug', debugCommands)]),
  bindComponent(
    page('newResource', [
      textField('hero_name', '狗将名字', -80, 32, 446),
      submitButton('btn_hero', '添加', 32),
      commandList('newResource', resourceCommands, 72),
    ]),
    'GMConfigComp',
    { hero_name: 'EditBox', btn_hero: 'GameButton' },
  ),
  bindComponent(
    page('battle', [
      ...textFieldPair(['editBox_team1', 'editBox_team2'], ['41040010,41040010', '41040010,41040010'], 32),
      submitButton('btn_teams', '测试战斗', 32),
      ...textFieldPair(['editBox_playerID1', 'editBox_playerID2'], ['缺省表示自己', '缺省表示自己'], 98),
      submitButton('btn_players', '测试战斗', 98),
      commandList('battle', battleCommands, 138),
    ]),
    'GMBattle',
    {
      editBox_team1: 'EditBox',
      editBox_team2: 'EditBox',
      editBox_playerID1: 'EditBox',
      editBox_playerID2: 'EditBox',
      btn_teams: 'GameButton',
      btn_players: 'GameButton',
    },
  ),
  page('other', [
    ...textFieldPair(['cmd1', 'cmd2'], ['指令', '参数（JSON）'], 32),
    submitButton('btn_run', '开启', 32),
    commandList('other', [], 72),
  ]),
  page('letters', [
    sprite('dark', 'gm/ui/white_rect', { size: [WIDTH, HEIGHT], color: 0x3a1c12 }),
    withComponents(
      scroller(
        'letters',
        { size: [WIDTH, HEIGHT] },
        column('content', { at: [0, HEIGHT / 2], anchor: [0.5, 1], size: [WIDTH, HEIGHT] }, []),
      ),
      component('GMLettersAltasCom', { content: nodeRef('content') }),
    ),
  ]),
];

/**
 * Page references follow the array above, but the lists are named by hand: a new page with a
 * command list must be added here too. The letters page has none.
 */
const main = component('GMMain', {
  tabs: componentRef('TabBarComponent', 'tabs'),
  pages: pages.map(({ name }) => nodeRef(name)),
  lists: ['collection', 'debug', 'newResource', 'battle', 'other'].map((name) =>
    componentRef('GMCommandListData', name),
  ),
  cmd1: componentRef('EditBox', 'cmd1'),
  cmd2: componentRef('EditBox', 'cmd2'),
  btn_run: componentRef('GameButton', 'btn_run'),
});

export default layout(
  'gm/prefabs/gm_view',
  window({ title: 'GM', size: [690, 1120] }, [
    label('info_lb', '', { at: [0, 482], size: [WIDTH, 30], style: { size: 21 } }),
    node('main', { components: [main] }, [
      tabBar('tabs', { at: [0, 432], gap: 2, tab: plainTab([101, 54]), marker: pillMarker() }),
      sheet({ at: [0, -64], size: [WIDTH + 16, HEIGHT + 16], background: 'biscuit' }, pages),
    ]),
  ]),
);
