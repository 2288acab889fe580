/*
 * Turns the shared `pose` into the triangles of one character at a time. `draw` derives the bone
 * matrices from the pose, lets the constraints adjust them, and looks up what the slots show. A
 * clip attachment sends the work to the cutter; otherwise a kept plan supplies the parts, and only
 * positions and colours are written. The pose has to be complete before `draw`.
 */
import { Bones } from '../pose/Bones';
import { constrain } from '../pose/constraints';
import type { Pose } from '../pose/Pose';
import type { Skeleton } from '../Skeleton';
import type { Attachment } from './attachments';
import { Cutter } from './Cutter';
import type { Drawing } from './Drawing';
import type { Outfit } from './Outfit';
import { Plan } from './Plan';
import { PlannedPart } from './PlannedPart';

/**
 * Turns a pose into triangles. Nothing of a pose is needed once it is drawn, so all characters of a skeleton take turns
 * with one puppet.
 */
export class Puppet {
  readonly pose: Pose;
  /** For mixing. */
  readonly base: Pose;
  readonly spare: Pose;
  private readonly bones: Bones;
  private readonly plans: Plan[] = [];
  private readonly cutter = new Cutter();
  /** What each slot shows, the hindmost first. */
  private readonly shown: (Attachment | null)[];

  constructor(private readonly skeleton: Skeleton) {
    this.pose = skeleton.rest.clone();
    this.base = skeleton.rest.clone();
    this.spare = skeleton.rest.clone();
    this.bones = new Bones(skeleton.bones);
    this.shown = skeleton.slots.map(() => null);
  }

  /**
   * Returns the shared pose itself, not a copy. Without this reset, values that an animation
   * leaves alone would carry over from the character drawn before.
   */
  rest(): Pose {
    this.pose.copy(this.skeleton.rest);
    return this.pose;
  }

  draw(outfit: Outfit, drawing: Drawing): void {
    const { pose, bones, shown } = this;
    bones.place(pose);
    for (const constraint of this.skeleton.constraints) constrain(constraint, pose, bones);
    let isCut = false;
    // `i` is a place in the drawing order and `slot` is an index: with the order [2, 0, 1],
    // `shown[0]` gets the attachment of slot 2.
    for (let i = 0; i < shown.length; i++) {
      const slot = pose.order[i];
      shown[i] = outfit.attachment(slot, pose.attachments[slot]);
      if (shown[i]?.kind === 'clip') isCut = true;
    }
    drawing.count = 0;
    if (isCut) this.cutter.draw(shown, pose, bones, outfit, drawing);
    else this.drawWhole(outfit, drawing);
  }

  private drawWhole(outfit: Outfit, drawing: Drawing): void {
    const { values } = this.pose;
    const { matrices } = this.bones;
    for (const plan of this.plan().parts) {
      const part = drawing.add(PlannedPart, plan.page, plan.blend);
      part.follow(plan);
      let vertex = 0;
      for (const mesh of plan.meshes) {
        const { vertices } = mesh;
        vertices.write(matrices, values, part.positions, vertex * 2);
        part.paint(outfit.color(mesh, values), vertex, vertices.count);
        vertex += vertices.count;
      }
    }
  }

  private plan(): Plan {
    const { plans, shown } = this;
    for (const plan of plans) if (plan.fits(shown)) return plan;
    // The plan outlives this draw while `shown` is refilled by the next one, so it gets a copy.
    const plan = new Plan(shown.slice(), plans);
    plans.push(plan);
    return plan;
  }
}
