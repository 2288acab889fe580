import { Log } from '../base/Log';
import type { SkeletonEvent } from './pose/Animation';
import type { Pose } from './pose/Pose';
import type { TrackEntry } from './TrackEntry';

export type CompleteListener = (entry: TrackEntry) => void;
export type EventListener = (entry: TrackEntry, event: SkeletonEvent) => void;

/**
 * The animations that a skeleton plays. Each track has one animation at a time, and later tracks are applied on top of
 * earlier ones.
 */
export class AnimationState {
  onComplete: CompleteListener | null = null;
  onEvent: EventListener | null = null;
  private readonly tracks: (TrackEntry | null)[] = [];
  private readonly queues: TrackEntry[][] = [];
  private readonly mixDurations = new Map<string, number>();
  /**
   * Events and animation ends of this step; an end is stored as null. Listeners are called after all tracks have moved,
   * because they can change the tracks.
   */
  private readonly pendingEvents: [entry: TrackEntry, event: SkeletonEvent | null][] = [];

  currentEntry(track: number): TrackEntry | null {
    return this.tracks[track] ?? null;
  }

  /** The only animation that plays, or null if there are several or a transition is running. */
  get onlyEntry(): TrackEntry | null {
    const { tracks } = this;
    for (let i = 1; i < tracks.length; i++) if (tracks[i]) return null;
    return tracks[0]?.previousEntry ? null : (tracks[0] ?? null);
  }

  setMix(from: string, to: string, seconds: number): void {
    this.mixDurations.set(`${from}\n${to}`, seconds);
  }

  /** Starts an animation at once and clears the queue of its track. */
  play(entry: TrackEntry): void {
    this.queues[entry.track] = [];
    this.start(entry);
  }

  /** Starts an animation when the previous one on its track has ended. */
  queue(entry: TrackEntry): void {
    if (this.currentEntry(entry.track)) this.queues[entry.track].push(entry);
    else this.play(entry);
  }

  clear(track: number): void {
    if (!this.currentEntry(track)) return;
    this.tracks[track] = null;
    this.queues[track] = [];
  }

  clearAll(): void {
    for (let track = 0; track < this.tracks.length; track++) this.clear(track);
  }

  /** Advances all tracks. Returns whether anything has moved. */
  update(dt: number): boolean {
    const { tracks, queues, pendingEvents } = this;
    let isMoving = false;
    for (let track = 0; track < tracks.length; track++) {
      const entry = tracks[track];
      if (!entry) continue;
      isMoving ||= !entry.isOver || entry.previousEntry !== null;
      this.step(entry, dt);
    }
    while (pendingEvents.length > 0) this.notifyListener(...pendingEvents.shift()!);
    for (let track = 0; track < tracks.length; track++) {
      if (tracks[track]?.isAtEnd && queues[track].length > 0) this.start(queues[track].shift()!);
    }
    return isMoving;
  }

  /** Applies all animations to `pose`, which must be the rest pose. `base` and `temporary` are overwritten. */
  apply(pose: Pose, base: Pose, temporary: Pose): void {
    const { tracks } = this;
    for (let track = 0; track < tracks.length; track++) {
      const entry = tracks[track];
      if (!entry) continue;
      if (entry.previousEntry) base.copy(pose);
      applyMixed(entry, pose, base, temporary);
    }
  }

  private start(entry: TrackEntry): void {
    const previous = this.currentEntry(entry.track);
    const seconds = previous ? (this.mixDurations.get(`${previous.name}\n${entry.name}`) ?? 0) : 0;
    if (seconds > 0) {
      entry.previousEntry = previous;
      entry.mixDuration = seconds;
    }
    while (this.tracks.length < entry.track) this.tracks.push(null);
    this.tracks[entry.track] = entry;
  }

  private step(entry: TrackEntry, dt: number): void {
    const timeBefore = entry.time;
    const wasOver = entry.isOver;
    entry.step(dt);
    entry.stepMix(dt);
    if (wasOver) return;
    if (!entry.isAtEnd) {
      this.collectEvents(entry, timeBefore, entry.time);
      return;
    }
    this.collectEvents(entry, timeBefore, Number.POSITIVE_INFINITY);
    if (entry.loop) this.collectEvents(entry, entry.animationStart, entry.time);
    this.pendingEvents.push([entry, null]);
  }

  private collectEvents(entry: TrackEntry, from: number, to: number): void {
    if (!entry.animation) return;
    const { events } = entry.animation;
    for (let i = 0; i < events.length; i++) {
      const { time } = events[i];
      if (time >= from && time < to && time <= entry.animationEnd) this.pendingEvents.push([entry, events[i]]);
    }
  }

  private notifyListener(entry: TrackEntry, event: SkeletonEvent | null): void {
    // Skips events of an animation that an earlier listener has replaced.
    if (this.currentEntry(entry.track) !== entry) return;
    try {
      if (event) this.onEvent?.(entry, event);
      else this.onComplete?.(entry);
    } catch (error) {
      Log.error(`A listener of animation "${entry.name}" failed:`, error);
    }
  }
}

/**
 * Applies a track entry to `pose`, which must be equal to `base` at first. During a transition, the result is mixed
 * with the previous animation.
 */
function applyMixed(entry: TrackEntry, pose: Pose, base: Pose, temporary: Pose): void {
  if (!entry.previousEntry) {
    entry.animation?.apply(entry.time, pose);
    return;
  }
  applyMixed(entry.previousEntry, pose, base, temporary);
  temporary.copy(base);
  entry.animation?.apply(entry.time, temporary);
  pose.mix(temporary, entry.mixTime / entry.mixDuration);
}
