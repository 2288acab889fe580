import { RefClass } from '#engine/base/ClassUtils';
import { DESIGN_WIDTH } from '#engine/frame/designSize';
import { Clip } from '#engine/mask/Clip';
import { Component } from '#engine/scene/Component';
import { type Tween, tween } from '#engine/tween/Tween';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { View } from '#extension/view/View';
import { UIMgr } from '../manager/UIMgr';

/** Main screens from left to right. Others are added on the right when they first open. */
const MAIN_SCREENS = [
  'HangUpView',
  'HeroMainView',
  'HeroEquipMainView',
  'CrystalTowerMainView',
  'BagView',
  'CommonEntranceView',
  'ChampionView',
  'SeasonArenaMainView',
  'TrialBossMainView',
  'DailyFortressMainView',
  'CanyonMainView',
  'CanyonBattleView',
];

/** Layer of the main screens. Slides sideways to the screen that opens. */
@RefClass
export class LayerFullScreenComponent extends Component {
  private readonly _nameToIndexDic = new Map(MAIN_SCREENS.map((name, index) => [name, index]));
  /** Name of the main screen that was requested last. */
  private requestedView = '';
  private _curViewName = '';
  private readonly _closeTime = 0.2;
  private _curViewStack: View[] = [];
  private _tween: Tween | null = null;
  private _done: (() => void) | null = null;
  private readonly clips = new Map<View, Clip>();

  /** Must be called when a main screen is requested, before it loads. */
  setRequestedView(name: string): void {
    this.requestedView = name;
    if (!this._nameToIndexDic.has(name)) this._nameToIndexDic.set(name, this._nameToIndexDic.size);
  }

  /**
   * Slides to the main screen `view`. `done` is called when the layer has arrived or starts to slide to another screen.
   * If another screen was requested while `view` was loading, `view` is closed instead.
   */
  startTween(view: View, done: () => void): void {
    if (this._curViewName && this.requestedView && this.requestedView !== view.name) {
      this.addView(view);
      this.hideAndClose(view);
      done();
    } else {
      this.slideTo(view, done);
    }
  }

  /**
   * Slides back to the previous screen when the current one closes. Returns false if there is no previous screen, or if
   * `view` isn't the current one.
   */
  slideBack(view: View, done: () => void): boolean {
    const previousView = this._curViewStack.filter((other) => other !== view).at(-1);
    if (view.name !== this._curViewName || !previousView) return false;
    this.slideTo(previousView, done);
    // Skipped if another screen has been requested already.
    if (this.requestedView === view.name) UIMgr.Ins.dispatchEvent(UIEventType.SlideBack, previousView.name);
    return true;
  }

  onViewCloseDone(name: string): void {
    this._curViewStack = this._curViewStack.filter((view) => view.name !== name);
    if (this.requestedView === name) this.requestedView = '';
  }

  onBeforeRestart(): void {
    this._tween?.stop();
    this._curViewName = '';
    this.node.x = 0;
  }

  private slideTo(view: View, done: () => void): void {
    view.visible = true;
    this._tween?.stop();
    this.callDone();
    this._done = done;
    const isFirst = this._curViewStack.length === 0;
    const x = this.addView(view);
    for (const other of this._curViewStack) this.clipToWidth(other);
    this._curViewName = view.name;
    UIMgr.Ins.dispatchEvent(UIEventType.Slide, view);
    this._tween = tween(this.node)
      .to(isFirst ? 0 : this._closeTime, { x: -x }, { easing: 'outCubic' })
      .call(() => {
        this.endClips();
        this.closeHiddenViews();
        UIMgr.Ins.dispatchEvent(UIEventType.TweenPlayDone, view);
        this.callDone();
      })
      .start();
  }

  private callDone(): void {
    const done = this._done;
    this._done = null;
    done?.();
  }

  /** Clips a screen to its width while the layer slides, so that it doesn't draw over its neighbour. */
  private clipToWidth(view: View): void {
    if (this.clips.has(view)) return;
    const clip = new Clip({ view: view.root!.view, width: DESIGN_WIDTH, height: 10_000, anchorX: 0.5, anchorY: 0.5 });
    clip.area.view.addEffect(clip);
    this.clips.set(view, clip);
  }

  private endClips(): void {
    for (const clip of this.clips.values()) {
      const { view } = clip.area;
      // The screen may have been destroyed while the layer was sliding.
      if (!view.destroyed) view.removeEffect(clip);
    }
    this.clips.clear();
  }

  private addView(view: View): number {
    const current = this._curViewStack.find(({ name }) => name === this._curViewName);
    this._curViewStack = this._curViewStack.filter((other) => other !== view);
    let x = -this.node.x;
    if (current && current !== view) x = current.root!.x + DESIGN_WIDTH * this.slideDirection(view, current);
    view.root!.x = x;
    this._curViewStack.push(view);
    return x;
  }

  private slideDirection(view: View, current: View): 1 | -1 {
    return this._nameToIndexDic.get(view.name)! > this._nameToIndexDic.get(current.name)! ? 1 : -1;
  }

  private closeHiddenViews(): void {
    for (const view of [...this._curViewStack]) {
      if (Math.abs(view.root!.x + this.node.x) >= DESIGN_WIDTH) this.hideAndClose(view);
    }
  }

  /** Hides and closes a screen. Screens that can't be closed, like the home screen, stay hidden. */
  private hideAndClose(view: View): void {
    view.visible = false;
    view.close();
  }
}
