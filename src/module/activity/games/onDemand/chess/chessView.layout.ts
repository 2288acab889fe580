import {
  bindComponent,
  characterModel,
  component,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  plainBackground,
  sprite,
} from '#component/kit';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { COLUMNS, ROWS } from '#rules/games/elimination';
import { gameScreen } from '../frame/gameScreen';

const ui = (name: string): string => `activity/ui/1017/${name}`;
const spine = (name: string, source: string, options: object = {}): NodeSpec =>
  node(name, { ...options, components: [component('GameSpine', { source: `activity/spine/${source}` })] });

const field = (i: number): NodeSpec => node(`GridItem${i}`, {}, [sprite('Icon', ui('field')), sprite('Light', '')]);

const toy = bindComponent(
  node('ChessItem_ccc', {}, [
    sprite('shadow', 'shadow', { at: [0, -8], scale: 0.62 }),
    hidden(sprite('Light', '', { at: [0, 22] })),
    sprite('Icon', '', { at: [0, 22] }),
  ]),
  'ChessItem',
  { Icon: 'GameSprite', Light: 'GameSprite', shadow: 'Node' },
);

const SEGMENTS = Array.from({ length: 44 }, (_, i) => i);
const hose = bindComponent(
  node('hose', {}, [
    node(
      'edges',
      {},
      SEGMENTS.map((i) => sprite(`edge${i}`, ui('hose_edge'))),
    ),
    node(
      'pieces',
      {},
      SEGMENTS.map((i) => sprite(`piece${i}`, ui(i % 4 ? 'hose' : 'hose_fold'))),
    ),
    node('lumps', {}, [sprite('lump', ui('lump'))]),
  ]),
  'Hose',
  { edges: 'Node', pieces: 'Node', lump: 'Node' },
  { nozzle: nodeRef('nozzle') },
);

const fanFigure = (name: string, model: string, x: number, direction: 1 | -1): NodeSpec =>
  node(`${name}_place`, { at: [x, -512] }, [
    sprite('shadow', 'shadow'),
    characterModel(name, model, { scale: [0.4 * direction, 0.4] }),
  ]);

export default layout(
  'activity/prefabs/views/chess/ChessView',
  gameScreen(Code.Elimination, {
    score: '伤害',
    left: { caption: '剩余', name: 'newTime', color: 0xc9f78a },
    right: { caption: '点击', name: 'hitLb' },
    scenery: [
      plainBackground(0x7ac7e8),
      sprite('room', ui('room')),
      node('rug', { at: [0, -204] }, [
        sprite('carpet', ui('rug')),
        node(
          'ChessSet',
          {},
          Array.from({ length: COLUMNS * ROWS }, (_, i) => field(i)),
        ),
        node('ChessContainer', {}, [toy]),
        node('touch', { size: [690, 470] }),
      ]),
      hose,
      sprite('boss_shadow', 'shadow', { at: [-104, 74], scale: [3.6, 2] }),
      node('boss_place', { at: [-124, 78] }, [
        spine('boss', 'ui_wangshengjie_lianliankan', { scale: 1.05 }),
        spine('gulp', 'ui_wsjnanguajizhong_1', { at: [10, 130] }),
        spine('big_gulp', 'ui_wsjnanguajizhong_2', { at: [10, 130] }),
      ]),
      sprite('nozzle', ui('nozzle'), { anchor: [0.5, 0.3] }),
      fanFigure('fan_left', 'corgi_wind', -274, 1),
      fanFigure('fan_right', 'husky_wrecker', 274, -1),
      bindComponent(
        node('damageLayer', {}, [
          label('number', '', {
            style: { size: 62, color: 0xffe14a, outline: 7, outlineColor: 0x8e1b12 },
          }),
        ]),
        'ActView337DamageComp',
        { number: 'Node' },
      ),
    ],
  }),
);
