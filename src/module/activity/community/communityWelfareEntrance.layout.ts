/*
 * Builds the entrance window of the community welfare: a lawn, a ring of eight followers round a
 * post, and a speech bubble asking who leads the way. The three parts are handed to
 * `welfareWindow` as one list.
 */
import { component, frame, label, node, sprite, withComponents } from '#component/kit';
import { ui, welfareWindow } from './communityElements';

/** Centre of the circle on which the dogs run, relative to the lower edge of the scene. */
const RING_CENTER: [number, number] = [-38, 104];

/**
 * The eight followers get no position here, so they all start on the centre of the ring, beside
 * the post.
 */
const followerRing = node('ring', { at: RING_CENTER, components: [component('FollowerRing')] }, [
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((i) => sprite(`follower${i}`, ui(`follower${i}`), { anchor: [0.5, 0.03] })),
  node('post', {}, [
    sprite('pole', ui('post'), { anchor: [0.5, 0.05] }),
    withComponents(
      sprite('board', ui('board0'), { at: [0, 196] }),
      component('SwayAnimation', { angle: 2, seconds: 3 }),
    ),
  ]),
]);

/**
 * The tail reuses the bubble's picture turned upside down by the vertical scale of -1.
 */
const question = withComponents(
  frame('question', 'bubble/body', { at: [-220, 316], size: [186, 62] }, [
    sprite('tail', 'bubble/tail', { at: [24, -36], scale: [1, -1] }),
    label('lb_question', '谁在带路？', { at: [0, 2], style: { size: 25 } }),
  ]),
  component('SwayAnimation', { y: 4, seconds: 2.4 }),
);

export default welfareWindow('communityWelfare/prefabs/CommunityWelfareEntrance', '社区福利', 'grass', [
  sprite('lawn', ui('lawn'), { at: [0, -48], anchor: [0.5, 0] }),
  followerRing,
  question,
]);
