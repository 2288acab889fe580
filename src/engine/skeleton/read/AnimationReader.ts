/*
 * Converts the fields of one animation to timelines that write straight into the number array of a
 * pose. `read` visits bones, slots, constraints and deformations, and the helpers collect
 * timelines and extend the common duration on the way. Bone keys are relative to the rest pose and
 * are combined with the rest values here, so that playback needs no rest pose. Deformations may
 * append numbers to the shared `restValues`, so that array can grow while animations are read.
 */
import type { Skin } from '../draw/attachments';
import { Animation, type AttachmentTimeline, type OrderTimeline, type SkeletonEvent } from '../pose/Animation';
import { normalizeAngle } from '../pose/matrix';
import { BONE_SIZE, ROTATION, SCALE_X, SCALE_Y, SHEAR_X, SHEAR_Y, X, Y } from '../pose/Pose';
import type { Timeline } from '../pose/Timeline';
import type { Fields } from './Fields';
import { type RigData, readColor, readMixes, resolveReference } from './readRig';
import { readTimeline, readTimes, type TimelineTarget } from './readTimeline';

/**
 * For each type of bone timeline: the offset of the first value that it changes, and the names of the fields that
 * contain the values in each key.
 */
const BONE_TIMELINES: Record<string, [first: number, ...fields: string[]]> = {
  rotate: [ROTATION, 'value'],
  translate: [X, 'x', 'y'],
  translatex: [X, 'value'],
  translatey: [Y, 'value'],
  scale: [SCALE_X, 'x', 'y'],
  scalex: [SCALE_X, 'value'],
  scaley: [SCALE_Y, 'value'],
  shear: [SHEAR_X, 'x', 'y'],
  shearx: [SHEAR_X, 'value'],
  sheary: [SHEAR_Y, 'value'],
};

/**
 * For each type of colour timeline: the field that contains the colour in each key, and the number of colour channels
 * that it changes.
 */
const COLOR_TIMELINES: Record<string, [field: string, width: number]> = {
  color: ['color', 4],
  rgba: ['color', 4],
  rgb: ['color', 3],
  twoColor: ['light', 4],
  rgba2: ['light', 4],
  rgb2: ['light', 3],
};

/**
 * Reads a single animation. The lists and the duration accumulate, so a second `read` on the same
 * instance would add every timeline again.
 */
export class AnimationReader {
  private readonly timelines: Timeline[] = [];
  private readonly attachments: AttachmentTimeline[] = [];
  private duration = 0;

  constructor(
    private readonly fields: Fields,
    private readonly rigData: RigData,
    private readonly skins: readonly Skin[],
    /** Default values of the events, which keys can override. */
    private readonly defaultEvents: Fields,
  ) {}

  read(): Animation {
    const { fields } = this;
    for (const bone of fields.child('bones').children()) this.readBone(bone);
    for (const slot of fields.child('slots').children()) this.readSlot(slot);
    this.readConstraints('ik');
    this.readConstraints('transform');
    // Deformations can be under either name. `readDeformations` tells the two layouts apart by
    // itself.
    for (const name of ['deform', 'attachments']) {
      for (const skin of fields.child(name).children()) this.readDeformations(skin);
    }
    // The drawing order and the events can extend the duration, so they must be read before it is
    // passed on.
    const order = this.readOrder(fields.list('drawOrder'));
    const events = this.readEvents(fields.list('events'));
    return new Animation(fields.name, this.duration, this.timelines, this.attachments, order, events);
  }

  /**
   * Also extends the duration. Only the last key counts, so the keys must be sorted by time.
   */
  private readTimes(keys: readonly Fields[]): Float64Array {
    const times = readTimes(keys);
    this.duration = Math.max(this.duration, times.at(-1) ?? 0);
    return times;
  }

  /**
   * An empty list of keys adds no timeline, and the pose keeps its values there.
   */
  private addTimeline(keys: readonly Fields[], target: TimelineTarget): void {
    if (keys.length > 0) this.timelines.push(readTimeline(keys, this.readTimes(keys), target));
  }

  private readBone(fields: Fields): void {
    const bone = this.rigData.bones.get(fields.name) ?? fields.fail('is not the name of a bone');
    const { restValues } = this.rigData;
    for (const kind of fields.keys()) {
      // Skips unknown types. `hasOwn` also keeps names that every object inherits, such as
      // "constructor", from being found in the table.
      if (!Object.hasOwn(BONE_TIMELINES, kind)) continue;
      const [firstOffset, ...names] = BONE_TIMELINES[kind];
      // For example, "translatey" of the bone with index 3 changes the value at 3 × 7 + 1 = 22.
      const firstValueIndex = bone.index * BONE_SIZE + firstOffset;
      const width = names.length;
      const keys = fields.list(kind);
      if (kind.startsWith('scale')) {
        // A missing scale counts as 1, which leaves the rest scale unchanged. For the other types,
        // the neutral value is 0.
        const read = (key: Fields) => names.map((name) => key.number(name, 1));
        this.addTimeline(keys, {
          firstIndex: firstValueIndex,
          valueCount: width,
          read,
          // A key of 1.5 on a rest scale of 2 gives 3.
          toPose: (value, i) => value * restValues[firstValueIndex + i],
        });
      } else {
        // One key with an angle is enough, since other keys may leave it out.
        const isVersion3 = kind === 'rotate' && keys.some((key) => key.has('angle'));
        // The angle reader remembers the previous angle, so each list of keys needs a new one and
        // must be read in order.
        const read = isVersion3 ? createAngleReader() : (key: Fields) => names.map((name) => key.number(name, 0));
        this.addTimeline(keys, {
          firstIndex: firstValueIndex,
          valueCount: width,
          read,
          // A key of 10 degrees on a rest rotation of 30 gives 40.
          toPose: (value, i) => value + restValues[firstValueIndex + i],
        });
      }
    }
  }

  private readSlot(fields: Fields): void {
    const slot = this.rigData.slots.get(fields.name) ?? fields.fail('is not the name of a slot');
    for (const kind of fields.keys()) {
      const keys = fields.list(kind);
      if (kind === 'attachment') {
        const names = keys.map((key) => key.optionalText('name'));
        // Names aren't numbers, so they can't be part of a `Timeline` and are kept in a separate
        // list.
        this.attachments.push({ slot: slot.index, times: this.readTimes(keys), names });
      } else if (kind === 'alpha') {
        // Alpha is the last of the four colour values.
        this.addTimeline(keys, {
          firstIndex: slot.colorIndex + 3,
          valueCount: 1,
          read: (key) => [key.number('value', 0)],
        });
      } else if (Object.hasOwn(COLOR_TIMELINES, kind)) {
        // A width of 3 leaves alpha alone, so that an "alpha" timeline can animate it
        // independently.
        const [field, width] = COLOR_TIMELINES[kind];
        this.addTimeline(keys, {
          firstIndex: slot.colorIndex,
          valueCount: width,
          read: (key) => readColor(key, field),
        });
      }
    }
  }

  private readConstraints(kind: 'ik' | 'transform'): void {
    const fields = this.fields.child(kind);
    for (const name of fields.keys()) {
      const keys = fields.list(name);
      // Compares the kind as well, because constraints of different kinds may share a name.
      const constraint = this.rigData.constraints.find((known) => known.kind === kind && known.name === name);
      const { mixIndex } = constraint ?? fields.fail(`animates the unknown constraint "${name}"`);
      if (kind === 'transform') {
        this.addTimeline(keys, { firstIndex: mixIndex, valueCount: 6, read: readMixes });
      } else {
        // The bend direction has its own timeline, which is stepped. Between 1 and -1 a gradual
        // transition would pass through 0, where the bones don't bend at all.
        const readBendDirection = (key: Fields) => [key.flag('bendPositive', true) ? 1 : -1];
        this.addTimeline(keys, { firstIndex: mixIndex, valueCount: 1, read: (key) => [key.number('mix', 1)] });
        this.addTimeline(keys, { firstIndex: mixIndex + 1, valueCount: 1, read: readBendDirection, isStepped: true });
      }
    }
  }

  /**
   * Deformations are offsets of vertex coordinates, stored in the pose like any other number.
   */
  private readDeformations(skinFields: Fields): void {
    const skin =
      this.skins.find(({ name }) => name === skinFields.name) ?? skinFields.fail('is not the name of a skin');
    for (const slotFields of skinFields.children()) {
      const slot = this.rigData.slots.get(slotFields.name) ?? slotFields.fail('is not the name of a slot');
      for (const name of slotFields.keys()) {
        // Whether the file has version 3, where this field is the list of keys. In version 4, the field is an object
        // that contains the keys as "deform".
        const isVersion3 = Array.isArray(slotFields.raw(name));
        const keys = isVersion3 ? slotFields.list(name) : slotFields.child(name).list('deform');
        const vertices = skin.getAttachment(slot.index, name)?.vertices;
        // Comes before the allocation below, so that nothing is reserved for attachments without
        // vertices or keys.
        if (!vertices || keys.length === 0) continue;
        const width = vertices.points.length;
        // A negative index means that these vertices have no place in the pose yet. Appending
        // keeps all existing indices valid: with 100 rest values and a width of 8, the offsets get
        // the indices 100 to 107. Later animations of the same vertices reuse them.
        if (vertices.deformIndex < 0) {
          vertices.deformIndex = this.rigData.restValues.length;
          // An offset of 0 leaves the vertex where it is.
          for (let i = 0; i < width; i++) this.rigData.restValues.push(0);
        }
        this.addTimeline(keys, {
          firstIndex: vertices.deformIndex,
          valueCount: width,
          hasSharedCurve: true,
          read: (key) => readOffsets(key, width),
        });
      }
    }
  }

  /**
   * Expands each key, which lists only the moved slots, to a complete drawing order.
   */
  private readOrder(keys: readonly Fields[]): OrderTimeline | null {
    if (keys.length === 0) return null;
    const { slots } = this.rigData;
    const orders = keys.map((key) => {
      // Without `fill`, the array would have holes, and the `in` check below would reject every
      // free position.
      const order: (number | undefined)[] = new Array(slots.size).fill(undefined);
      const movedSlots = new Set<number>();
      for (const fields of key.list('offsets')) {
        const { index } = resolveReference(fields, 'slot', slots);
        const position = index + fields.number('offset');
        // `in` rejects negative and fractional positions as well as those past the end.
        if (!(position in order) || order[position] !== undefined)
          fields.fail('moves its slot to a position that is taken or out of range');
        order[position] = index;
        movedSlots.add(index);
      }
      // Slots that weren't moved fill the free positions in their old order.
      let next = 0;
      // With four slots, of which slot 0 moves by 2, position 2 is taken and the result is 1, 2,
      // 0, 3.
      return Uint16Array.from(order, (index) => {
        if (index !== undefined) return index;
        while (movedSlots.has(next)) next++;
        return next++;
      });
    });
    return { times: this.readTimes(keys), orders };
  }

  /**
   * Each value comes from the key, then from the defaults of the event, and finally from 0 or an
   * empty text.
   */
  private readEvents(keys: readonly Fields[]): SkeletonEvent[] {
    const times = this.readTimes(keys);
    return keys.map((key, i) => {
      const name = key.text('name');
      const defaults = this.defaultEvents.child(name);
      return {
        time: times[i],
        name,
        int: key.number('int', defaults.number('int', 0)),
        float: key.number('float', defaults.number('float', 0)),
        string: key.text('string', defaults.text('string', '')),
      };
    });
  }
}

/**
 * Creates a function that reads angles from files of version 3.8, where bones turn the shorter way from each angle to
 * the next.
 */
function createAngleReader(): (key: Fields) => number[] {
  let lastAngle = 0;
  return (key) => {
    // Angles of 170 and -170 become 170 and 190, so that plain interpolation turns the bone by 20
    // degrees instead of 340.
    lastAngle += normalizeAngle(key.number('angle', 0) - lastAngle);
    return [lastAngle];
  };
}

/** Reads the vertex offsets of a key. The file leaves out zeros at the beginning and the end. */
function readOffsets(key: Fields, width: number): Float32Array {
  // A new array is filled with zeros, which covers the numbers left out at both ends.
  const offsets = new Float32Array(width);
  const numbers = key.numbers('vertices');
  const start = key.number('offset', 0);
  // Written as a negation so that NaN fails too. With a width of 8, 6 numbers from offset 4 on
  // would end at 10 and are refused.
  if (!(start >= 0 && start + numbers.length <= width)) key.fail('deforms more vertices than there are');
  offsets.set(numbers, start);
  return offsets;
}
