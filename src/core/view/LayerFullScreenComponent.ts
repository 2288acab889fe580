import { RefClass } from '#engine/base/ClassUtils';
import { designWidth } from '#engine/frame/designSize';
import { Clip } from '#engine/mask/Clip';
import { Component } from '#engine/scene/Component';
import { type Tween, tween } from '#engine/tween/Tween';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { View } from '#extension/view/View';
import { UIMgr } from '../manager/UIMgr';

/** From left to right. Main screens that aren't named here stand behind these, in the order in which they first opened. */
const mainScreens = [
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

/** Moves the layer sideways to a main screen that opens beside the present one. */
@RefClass
export class LayerFullScreenComponent extends Component {
  private readonly _nameToIndexDic = new Map(mainScreens.map((name, index) => [name, index]));
  /** The main screen that was asked for last. */
  private wanted = '';
  private _curViewName = '';
  private readonly _closeTime = 0.2;
  private _curViewStack: View[] = [];
  private _tween: Tween | null = null;
  private _done: (() => void) | null = null;
  private readonly clips = new Map<View, Clip>();

  /** A screen was asked for, and may still have to load. */
  expect(name: string): void {
    this.wanted = name;
    if (!this._nameToIndexDic.has(name)) this._nameToIndexDic.set(name, this._nameToIndexDic.size);
  }

  /**
   * Places the view on the side where it stands in the row of main screens. `done` follows when the layer has come to rest
   * there, or goes on to another screen. One that comes late, after another was asked for, leaves the layer where it is.
   */
  startTween(view: View, done: () => void): void {
    if (this._curViewName && this.wanted && this.wanted !== view.name) {
      this.addView(view);
      this.leaveAside(view);
      done();
    } else {
      this.slideTo(view, done);
    }
  }

  /** Brings the last screen back as the present one closes. Gives false where there is none, or nobody saw the closing one. */
  slideBack(view: View, done: () => void): boolean {
    const last = this._curViewStack.filter((other) => other !== view).at(-1);
    if (view.name !== this._curViewName || !last) return false;
    this.slideTo(last, done);
    // Unless another one is on its way already.
    if (this.wanted === view.name) UIMgr.Ins.dispatchEvent(UIEventType.SlideBack, last.name);
    return true;
  }

  onViewCloseDone(name: string): void {
    this._curViewStack = this._curViewStack.filter((view) => view.name !== name);
    if (this.wanted === name) this.wanted = '';
  }

  onBeforeRestart(): void {
    this._tween?.stop();
    this._curViewName = '';
    this.node.x = 0;
  }

  private slideTo(view: View, done: () => void): void {
    view.visible = true;
    this._tween?.stop();
    this.finish();
    this._done = done;
    const isFirst = this._curViewStack.length === 0;
    const x = this.addView(view);
    for (const other of this._curViewStack) this.clip(other);
    this._curViewName = view.name;
    UIMgr.Ins.dispatchEvent(UIEventType.Slide, view);
    this._tween = tween(this.node)
      .to(isFirst ? 0 : this._closeTime, { x: -x }, { easing: 'outCubic' })
      .call(() => {
        this.endClips();
        this.closeDistant();
        UIMgr.Ins.dispatchEvent(UIEventType.TweenPlayDone, view);
        this.finish();
      })
      .start();
  }

  private finish(): void {
    const done = this._done;
    this._done = null;
    done?.();
  }

  /** While screens slide, what one of them draws beyond its sides would cover its neighbour. */
  private clip(view: View): void {
    if (this.clips.has(view)) return;
    const clip = new Clip({ view: view.root!.view, width: designWidth, height: 10_000, anchorX: 0.5, anchorY: 0.5 });
    clip.place.view.addEffect(clip);
    this.clips.set(view, clip);
  }

  private endClips(): void {
    for (const clip of this.clips.values()) {
      const { view } = clip.place;
      // A screen may have been destroyed while the layer slid.
      if (!view.destroyed) view.removeEffect(clip);
    }
    this.clips.clear();
  }

  private addView(view: View): number {
    const current = this._curViewStack.find(({ name }) => name === this._curViewName);
    this._curViewStack = this._curViewStack.filter((other) => other !== view);
    let x = -this.node.x;
    if (current && current !== view) x = current.root!.x + designWidth * this.sideOf(view, current);
    view.root!.x = x;
    this._curViewStack.push(view);
    return x;
  }

  private sideOf(view: View, current: View): 1 | -1 {
    return this._nameToIndexDic.get(view.name)! > this._nameToIndexDic.get(current.name)! ? 1 : -1;
  }

  private closeDistant(): void {
    for (const view of [...this._curViewStack]) {
      if (Math.abs(view.root!.x + this.node.x) >= designWidth) this.leaveAside(view);
    }
  }

  /** It goes unseen. One may refuse to close: the home screen stays. */
  private leaveAside(view: View): void {
    view.visible = false;
    view.close();
  }
}
