/*
 * Lays out the destiny page: the scrolling path under a night sky, with the resource bar and the
 * buttons below it. `SummonerDestinySubView` and the components look up nodes by the names given
 * here, so a name can only be changed together with its users. The button `activeBtn` and the
 * frame `allActiveTips` share one place, because the view shows only one of them at a time.
 */
import {
  bindComponent,
  button,
  component,
  componentRef,
  effect,
  frame,
  label,
  layout,
  node,
  nodeRef,
  pinned,
  renderedBy,
  resourceItem,
  screen,
  scroller,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { growthButton } from '../../growth/growthElements';

/**
 * Size of the scroller and initial size of the sky inside it.
 */
const WIDTH = 632;
const HEIGHT = 792;
/** y of the sky's lower edge. The sky reaches up to the title. */
const SKY_BOTTOM_Y = -286;

/**
 * Given to both the scroller and the night picture, so that the two grow alike.
 */
const growWithScreen = component('AutoSuitHeight', { useExtHeight: true });

/**
 * Shared by both texts of a point; the skill name overrides the size and the colour.
 */
const TEXT_STYLE = { size: 22, color: TEXT_COLORS.light, outline: 3.4, outlineColor: 0x1b1c55 };

/**
 * Template for the points. The pictures and texts are empty here because `SummonerDestinyItem`
 * fills them through its methods of the same names. The two labels may overlap, as only one of
 * them has a text.
 */
const destinyPoint = renderedBy(
  node('point_item', { size: [124, 124] }, [
    sprite('selectImg', 'summoner/ui/next'),
    sprite('ground', ''),
    sprite('attrIcon', '', { size: [50, 50] }),
    sprite('skillIcon', '', { size: [66, 66] }),
    effect('selectEffect', 'ui_tianming_xuanzhong', {}, { defaultAnimation: 'ui_tianming_xuanzhong' }),
    label('attrItem', '', { at: [0, -76], style: TEXT_STYLE }),
    label('skillName', '', { at: [0, -78], style: { ...TEXT_STYLE, size: 24, color: 0xffdf99 } }),
  ]),
  'SummonerDestinyItem',
);

/**
 * `WalkingSummoner` turns the leader by flipping the sign of the model's horizontal scale, which
 * keeps the 0.26. The dream effect is a sibling of the model and not its child, so it isn't
 * mirrored.
 */
const walkingSummoner = node(
  'walker',
  { components: [component('WalkingSummoner', { model: componentRef('RoleSpine', 'model') })] },
  [
    node('model', { scale: 0.26, components: [component('RoleSpine')] }),
    effect('dream', 'ui_tianming_mengyou', { at: [40, 120] }, { defaultAnimation: 'ui_tianming_mengyou' }),
  ],
);

/** The night sky behind the path. `SummonerDestinyList` sets its height to that of the path. */
const sky = node('sky', { size: [WIDTH, HEIGHT], anchor: [0.5, 1], at: [0, HEIGHT] }, [
  pinned(sprite('hill', 'summoner/ui/hill'), { bottom: 0 }),
  pinned(sprite('moon', 'summoner/ui/moon', { scale: 0.8 }), { top: -30 }),
  node('pointContent'),
  // The leader is drawn behind the stars, so that the stars stay visible.
  walkingSummoner,
  node('itemContent'),
  sprite('point_line', 'summoner/ui/prints', { size: [52, 38], anchor: [0, 0.5] }, { type: 'tiled' }),
  destinyPoint,
  effect('activeEffect', 'ui_tianming_jihuo', {}, { defaultAnimation: 'ui_tianming_jihuo' }),
]);

/**
 * `item` and `point` refer to templates inside the sky, which the list hides when it loads. With
 * `bottomToTop` the path climbs from the lower edge: in a path 2000 high, the first point moves
 * from y −335 to −1665, which is 335 above the bottom.
 */
const destinyPath = bindComponent(
  node('content', {}, [
    withComponents(scroller('path', { size: [WIDTH, HEIGHT], anchor: [0.5, 0] }, sky), growWithScreen),
  ]),
  'SummonerDestinyList',
  { itemContent: 'Node', pointContent: 'Node' },
  {
    scrollView: componentRef('ScrollView', 'path'),
    item: nodeRef('point_item'),
    point: nodeRef('point_line'),
    bottomToTop: true,
  },
);

/**
 * The night picture reaches 2 pixels beyond the path on each side: it starts at −288 instead of
 * −286 and is 4 pixels wider and higher.
 */
export default layout(
  'summoner/prefabs/summonerDestinySubView',
  screen([
    withComponents(
      sprite('night', 'summoner/ui/night', { at: [0, SKY_BOTTOM_Y - 2], anchor: [0.5, 0], size: [636, HEIGHT + 4] }),
      growWithScreen,
    ),
    { ...destinyPath, at: [0, SKY_BOTTOM_Y] },
    resourceItem('resourceBar', { at: [0, -332] }),
    button('allAttrBtn', '总属性', { at: [-232, -438], size: [142, 60], skin: 'blue' }),
    growthButton('activeBtn', { at: [0, -436], size: [290, 108] }),
    frame('allActiveTips', 'pill/biscuit', { at: [0, -436], size: [290, 60] }, [
      label('allActiveLb', '天命圆满', { style: { size: 30, color: TEXT_COLORS.soft } }),
    ]),
    button('setSkillBtn', '出招设置', { at: [232, -438], size: [142, 60], skin: 'blue' }),
  ]),
);
