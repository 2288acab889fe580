/*
 * Lays out the panel that offers a reset: the hero in a bath, the resources it gives back and two
 * buttons. HeroRebornPutDownPanel finds the nodes by name, moves the bubbles, fills `rewardList`
 * and connects the two buttons to its events.
 */
import {
  bindComponent,
  button,
  buttonRow,
  columnWindow,
  heroModel,
  hidden,
  itemCell,
  label,
  layout,
  list,
  node,
  scroller,
  sheet,
  sprite,
  TEXT_COLORS,
  withEdgeFades,
} from '#component/kit';

const WIDTH = 572;

/**
 * `base_item` is both the name of the cell and the field of HeroRebornPutDownPanelItem that
 * receives it.
 */
const reward = bindComponent(
  node('reward', { size: [112, 112] }, [itemCell('base_item', { props: { touchEnable: true } })]),
  'HeroRebornPutDownPanelItem',
  { base_item: 'BaseItem' },
);

/**
 * The names `bubble1` to `bubble3` must match the keys of BUBBLE_SECONDS in
 * HeroRebornPutDownPanel, which animates them by name.
 */
const bubble = (index: number, at: [number, number], scale: number) =>
  sprite(`bubble${index}`, 'hero/ui/bubble', { at, scale });

/** The bath stands for the reset to level 1. */
const bathroom = sprite('bathroom', 'hero/ui/bathroom');
const heroInTub = [
  heroModel('heroDynamicModel', { at: [0, -88], scale: 0.42 }, true),
  sprite('tub', 'hero/ui/tub', { at: [0, -56] }),
  bubble(1, [-106, 0], 0.9),
  bubble(2, [96, 6], 0.7),
  bubble(3, [152, -4], 1.1),
  node('full', { at: [228, 66], angle: 12 }, [
    sprite('seal', 'hero/ui/seal', { scale: 1.15 }),
    label('title_full', '全额', { at: [0, 1], style: { size: 27, color: 0x8a3d0c } }),
  ]),
];

/**
 * `nothing` starts hidden, and the panel shows it only if the preview arrives without rewards.
 */
export default layout(
  'hero/prefabs/heroRebornPutDownPanel',
  columnWindow({ title: '重生', width: 652 }, [
    { ...bathroom, children: heroInTub },
    label('tip', '返还100%养成资源，武将等级重置为1级', {
      size: [WIDTH, 40],
      style: { size: 26, color: TEXT_COLORS.stress },
    }),
    sheet({ size: [WIDTH, 136], background: 'biscuit' }, [
      hidden(label('nothing', '尚未培养，没有可返还的资源', { style: { color: TEXT_COLORS.soft } })),
      withEdgeFades(
        scroller(
          'rewards',
          { size: [WIDTH - 16, 124], isSideways: true },
          list('rewardList', { gap: 12, padding: [4, 0], item: reward }),
        ),
        'biscuit',
        true,
      ),
    ]),
    buttonRow([
      button('putDownBtn', '直接下阵', { size: [236, 88], skin: 'purple' }),
      button('rebornBtn', '重生下阵', { size: [260, 88] }),
    ]),
  ]),
);
