import { RefClass } from '../base/ClassUtils';
import { Log } from '../base/Log';
import { SafeIterationSet } from '../base/SafeIterationSet';
import { engine } from '../frame/Engine';
import { NORMAL_SPEED, type SpeedSource, speedSourceOf } from '../frame/SpeedSource';
import type { BatchElement } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';
import { AnimationState, type CompleteListener, type EventListener } from './AnimationState';
import { SkeletonAppearance, type SlotOverride } from './draw/SkeletonAppearance';
import { SkeletonGeometry } from './draw/SkeletonGeometry';
import { SkeletonMeshes } from './draw/SkeletonMeshes';
import type { Bone } from './pose/rig';
import type { SkeletonData } from './SkeletonData';
import { TrackEntry } from './TrackEntry';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    SkeletonAnimation: SkeletonAnimation;
  }
}

const activeSkeletons = new SafeIterationSet<SkeletonAnimation>();
const noElements: readonly BatchElement[] = [];

const stepSkeleton = (skeleton: SkeletonAnimation, dt: number) => skeleton._step(dt);
engine.beforeUpdate.push((dt) => activeSkeletons.visitAll(stepSkeleton, dt));

/**
 * Plays skeleton animations at the node's origin. A missing skeleton or animation counts as an animation of one second,
 * so that code waiting for its end continues.
 */
@RefClass
export class SkeletonAnimation extends RenderComponent {
  /** Played when the component is enabled and has no other animation. */
  defaultAnimation = '';
  timeScale = 1;
  paused = false;
  /**
   * Whether to share computed frames with other characters of the same skeleton. For characters that appear in large
   * numbers.
   */
  isShared = false;

  private data: SkeletonData | null = null;
  private appearance: SkeletonAppearance | null = null;
  private defaultLoop = true;
  private speedSource: SpeedSource = NORMAL_SPEED;
  private readonly state = new AnimationState();
  private readonly geometry = new SkeletonGeometry();
  private readonly meshes = new SkeletonMeshes();

  get skeletonData(): SkeletonData | null {
    return this.data;
  }

  /** Replaces the skeleton, and restarts the animation of the first track on it. */
  set skeletonData(data: SkeletonData | null) {
    if (this.data === data) return;
    const { animation, loop } = this;
    this.data = data;
    this.appearance = data && new SkeletonAppearance(data.skeleton, data.findSkin('default') ?? data.skins[0] ?? null);
    this.state.clearAll();
    if (animation) this.state.play(this.createEntry(0, animation, loop));
    else this.playDefault();
    this.repaint();
  }

  get skin(): string {
    return this.appearance?.skin?.name ?? '';
  }

  set skin(name: string) {
    if (this.data) this.appearance = new SkeletonAppearance(this.data.skeleton, this.data.findSkin(name));
    this.repaint();
  }

  /** Whether the animation of the first track repeats. */
  get loop(): boolean {
    return this.state.currentEntry(0)?.loop ?? this.defaultLoop;
  }

  set loop(loop: boolean) {
    this.defaultLoop = loop;
    const entry = this.state.currentEntry(0);
    if (entry) entry.loop = loop;
  }

  /** Name of the animation on the first track. Setting it starts the animation. */
  get animation(): string {
    return this.state.currentEntry(0)?.name ?? '';
  }

  set animation(name: string) {
    if (name) this.setAnimation(0, name, this.loop);
    else this.clearTrack(0);
  }

  setAnimation(track: number, name: string, loop = false): TrackEntry {
    const entry = this.createCheckedEntry(track, name, loop);
    this.state.play(entry);
    this.repaint();
    return entry;
  }

  /**
   * Plays an animation after the current one of the track. If the current animation loops, it ends after its current
   * repetition.
   */
  addAnimation(track: number, name: string, loop = false): TrackEntry {
    const entry = this.createCheckedEntry(track, name, loop);
    this.state.queue(entry);
    this.repaint();
    return entry;
  }

  /** Moves the animation of the first track to a position from 0 (start) to 1 (end). */
  seek(ratio: number): void {
    const entry = this.state.currentEntry(0);
    if (entry) entry.time = entry.animationStart + (entry.animationEnd - entry.animationStart) * ratio;
    this.repaint();
  }

  /** Sets the duration of the transition between two animations. */
  setMix(from: string, to: string, seconds: number): void {
    this.state.setMix(from, to, seconds);
  }

  clearTrack(track: number): void {
    this.state.clear(track);
    this.repaint();
  }

  clearTracks(): void {
    this.state.clearAll();
    this.repaint();
  }

  /** Sets the listener for the end of an animation, or of each repetition if it loops. */
  setCompleteListener(listener: CompleteListener | null): void {
    this.state.onComplete = listener;
  }

  setEventListener(listener: EventListener | null): void {
    this.state.onEvent = listener;
  }

  /** Returns a bone in its rest pose. */
  findBone(name: string): Bone | null {
    return this.data?.bones.find((bone) => bone.name === name) ?? null;
  }

  /** Returns the settings for a slot. They apply only to this character, not to others with the same skeleton. */
  findSlot(name: string | number): SlotOverride | null {
    return this.appearance?.overrideFor(name) ?? null;
  }

  /** Always shows an attachment, or none, in a slot, regardless of the animation. */
  setAttachment(slotName: string, name: string | null): void {
    const slot = this.findSlot(slotName);
    if (slot) slot.attachment = name;
  }

  /** Advances the animation. Called in each frame. */
  _step(dt: number): void {
    const isMoving = !this.paused && this.state.update(dt * this.timeScale * this.speedSource.rate);
    if (isMoving || this.appearance?.isUnmodified === false) this.repaint();
  }

  protected override attach(): void {
    super.attach();
    this.speedSource = speedSourceOf(this.node);
    activeSkeletons.add(this);
    if (!this.animation) this.playDefault();
  }

  protected override detach(): void {
    super.detach();
    activeSkeletons.remove(this);
  }

  protected override draw(): readonly BatchElement[] {
    const { data, appearance, geometry } = this;
    if (!data || !appearance) return noElements;
    if (!this.drawShared(data, appearance)) {
      const { drawer } = data;
      this.state.apply(drawer.resetPose(), drawer.basePose, drawer.temporaryPose);
      drawer.draw(appearance, geometry);
    }
    return this.meshes.show(geometry, data.textures, this.node.view);
  }

  private drawShared(data: SkeletonData, appearance: SkeletonAppearance): boolean {
    const entry = this.isShared && appearance.isUnmodified ? this.state.onlyEntry : null;
    return (
      !!entry?.animation && data.frameCacheFor(entry.animation, appearance.skin).interpolate(entry.time, this.geometry)
    );
  }

  private createCheckedEntry(track: number, name: string, loop: boolean): TrackEntry {
    const entry = this.createEntry(track, name, loop);
    if (this.data && !entry.animation) Log.error(`skeleton ${this.data.name} has no animation "${name}"`);
    return entry;
  }

  private createEntry(track: number, name: string, loop: boolean): TrackEntry {
    return new TrackEntry(track, name, this.data?.animations.get(name) ?? null, loop);
  }

  private playDefault(): void {
    if (this.defaultAnimation) this.state.play(this.createEntry(0, this.defaultAnimation, this.defaultLoop));
  }
}
