/*
 * Builds the seven-day sign-in window, where a dog grows along a path past the reward cards. The
 * cards are children of the dog node, placed between its body and its head, so the body passes
 * behind them and the head in front. GrowingDog fills the empty body node with copies of two
 * hidden slices, wool and stripe. The cards and the dog get their nodes through the binding
 * tables.
 */
import {
  bindComponent,
  commonButton,
  effect,
  frame,
  greyable,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  redDot,
  richText,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

const ui = (name: string): string => `activity/ui/12/${name}`;

/**
 * Builds a card from an index that starts at 0, so index 6 is day7, the big card at the bottom.
 * The big card has no plate, yet its day text uses the same platePosition, which moves from above
 * the reward to below it.
 */
const dayCard = (i: number): NodeSpec => {
  const isBig = i === 6;
  const platePosition: [number, number] = isBig ? [0, -65] : [0, 64];
  // The glow starts hidden, and its name serves both as the effect and as its default animation.
  const claimableGlow = (name: string, glow: string, scale = 1) =>
    hidden(effect(name, glow, { scale }, { defaultAnimation: glow }));
  // Each key in the table is the name of a node above and of a field in the component, with the
  // type to look up there. Renaming one of them means renaming all.
  return bindComponent(
    node(`day${i + 1}`, { at: isBig ? [0, -262] : [0, 0] }, [
      node('grounds', {}, [
        node('normalBgGroup', {}, [
          sprite('normalBgImg', ui('auto/qrqd_img_qdkcheng')),
          claimableGlow('normalEffect', 'ui_wupinkuang'),
        ]),
        // Rays shine from behind the bowl.
        node('specialBgGroup', {}, [
          claimableGlow('specialEffect', 'ui_tiaozhanchenggong_04', 0.8),
          sprite('specialBgImg', ui('feast')),
        ]),
      ]),
      node('blackGroup', {}, [sprite('itemIcon', '', { size: [72, 72] })]),
      label('itemNum', '', { style: { size: isBig ? 36 : 24, color: 0xffffff, outline: 4 } }),
      hidden(label('itemName', '', { style: { size: 22 } })),
      ...(isBig ? [] : [sprite('plate', ui('plate'), { at: platePosition })]),
      label('dayTxt', '', { at: platePosition, style: { size: isBig ? 30 : 23 } }),
      hidden(sprite('getImg', ui('tick'))),
    ]),
    'ActView12Component',
    {
      blackGroup: 'Node',
      normalBgGroup: 'Node',
      specialBgGroup: 'Node',
      normalBgImg: 'GameSprite',
      specialBgImg: 'GameSprite',
      itemIcon: 'GameSprite',
      getImg: 'GameSprite',
      itemName: 'Label',
      itemNum: 'Label',
      dayTxt: 'Label',
      normalEffect: 'GameSpine',
      specialEffect: 'GameSpine',
    },
  );
};

/** The dog, which grows with each claimed day. The origin is the point where its pullover begins. */
const dog = bindComponent(
  node('dog', { at: [-224, 206] }, [
    ...[10, 56].map((x, i) => sprite(`paw${i}`, ui(i ? 'paw' : 'paw_far'), { at: [x - 34, -56] })),
    sprite('frontPaw', ui('paw')),
    sprite('rump', ui('rump'), { at: [-44, 6] }),
    node('body'),
    hidden(sprite('wool', ui('wool'))),
    hidden(sprite('stripe', ui('stripe'))),
    node('rewardList', { at: [224, -206] }, [0, 1, 2, 3, 4, 5, 6].map(dayCard)),
    sprite('head', ui('head')),
  ]),
  'GrowingDog',
  { wool: 'Node', stripe: 'Node', body: 'Node', frontPaw: 'Node', head: 'GameSprite' },
);

/**
 * The dog starts at (-224, 206), and rewardList inside it is shifted by (224, -206), so the cards
 * use window coordinates. From that start, GrowingDog's upper row of 368 ends at x 144, the bend
 * of radius 117 reaches x 261, and the lower row lies at y 206 - 234 = -28, above the big card at
 * -262.
 */
export default layout(
  'activity/prefabs/views/ActView12',
  window({ title: '7日签到', titleName: 'titleTxt', size: [680, 1000], closeName: 'closeBtn' }, [
    sprite('garden', ui('garden')),
    frame('tips', 'pill/cocoa', { at: [0, 392], size: [460, 52] }, [
      richText('tipsTxt', 0, {
        style: {
          fontSize: 27,
          color: TEXT_COLORS.lightSoft,
          string: '登录7日，领取<color=#fff2a6>10连抽</color>福利',
        },
      }),
    ]),
    dog,
    greyable(commonButton('getBtn', '领取', { at: [0, -416], size: [300, 96] })),
    redDot('get_dot', { at: [142, -378] }),
  ]),
);
