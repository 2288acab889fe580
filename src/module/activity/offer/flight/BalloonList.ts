/*
 * Shows rewards as a bunch of balloons. Setting `dataProvider` places one balloon per child slot
 * and stretches its string to the common knot, and `update` then sways the slots. The two don't
 * disturb each other, because placing changes the nodes inside a slot and swaying changes only the
 * slot's angle.
 */
import type { EntityTriple } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GiftBalloon } from './GiftBalloon';
import { KNOT_OFFSET, STRING_LENGTH } from './sizes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BalloonList: BalloonList;
  }
}

type BalloonPosition = readonly [x: number, y: number, scale?: number];

/**
 * Upper row that the bunches of three, five, six and seven balloons share.
 */
const TOP_BALLOONS: readonly BalloonPosition[] = [
  [0, 262, 1.14],
  [-150, 226],
  [150, 226],
];

/** Positions and scales of the balloons. The index is the number of balloons. Their strings meet at 0, 0. */
// biome-ignore format: a bunch a line
const BALLOON_POSITIONS: readonly (readonly BalloonPosition[])[] = [
  [],
  [[0, 230, 1.3]],
  [[-90, 220, 1.14], [90, 220, 1.14]],
  TOP_BALLOONS,
  [[-84, 250], [84, 250], [-212, 120], [212, 120]],
  [...TOP_BALLOONS, [-196, 84], [196, 84]],
  [...TOP_BALLOONS, [-214, 90], [0, 92], [214, 90]],
  [...TOP_BALLOONS, [-232, 92], [-78, 88], [78, 88], [232, 92]],
];

/** Period in seconds and amplitude in degrees of the swaying. */
const [SWAY_PERIOD, SWAY_ANGLE] = [3.1, 1.4];

/** Rewards on balloons whose strings meet at one point. */
@RefClass
export class BalloonList extends BaseComponent {
  private time = 0;

  set dataProvider(rewards: readonly EntityTriple[]) {
    const { children } = this.node;
    // Rewards beyond the number of slots are dropped. The number left selects the row of
    // positions, and the rows end at seven balloons.
    const shownRewards = rewards.slice(0, children.length);
    children.forEach((slot, i) => {
      const reward = shownRewards[i];
      // Slots without a reward are hidden, so a shorter list leaves no old balloons.
      slot.active = reward !== undefined;
      if (!reward) return;
      const [x, y, scale = 1] = BALLOON_POSITIONS[shownRewards.length][i];
      const balloon = slot.getComponentInChildren(GiftBalloon)!;
      balloon.node.setPosition(x, y);
      balloon.node.scale = scale;
      balloon.data = { type: reward[0], code: reward[1], num: reward[2] };
      const string = slot.find('string')!;
      // The string ends at the balloon's knot, below its center by an offset that grows with the
      // scale.
      const height = y - KNOT_OFFSET * scale;
      // Stretches the string to the distance between 0, 0 and the knot. For x = 150 and a height
      // of 150, that is about 212.
      string.scaleY = Math.hypot(x, height) / STRING_LENGTH;
      // Measured from the vertical, with the sign turned: the same example gives -45 degrees, and
      // a balloon on the left gets a positive angle.
      string.angle = (-180 * Math.atan2(x, height)) / Math.PI;
    });
  }

  override update(dt: number): void {
    this.time += dt;
    this.node.children.forEach((slot, i) => {
      // The angle is computed from the total time, so errors don't add up. The shift of 2 radians
      // per slot keeps neighbors from swaying in step.
      slot.angle = SWAY_ANGLE * Math.sin((2 * Math.PI * this.time) / SWAY_PERIOD + 2 * i);
    });
  }
}
