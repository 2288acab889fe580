import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { type Class, ClassUtils, RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { View } from '#extension/view/View';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BtnFuncCompoment: BtnFuncCompoment;
  }
}

/** What holds the function to call. Layouts store the numbers. */
export enum BtnFuncType {
  None = 0,
  /** An open view. */
  View = 1,
  /** A singleton. */
  Instance = 2,
  /** The class itself. */
  Func = 3,
}

export enum BtnQuickSet {
  None = 0,
  Open = 1,
  Close = 2,
}

/** A button whose whole action stands in the layout: it opens or closes a view, or calls a function by name. */
@RefClass
export class BtnFuncCompoment extends BaseComponent {
  static override readonly requires = [GameButton];

  /** The registered name of a view's class, or of whatever else holds the function. */
  _viewName = '';
  _funcName = '';
  _type = BtnFuncType.None;
  _quickSet = BtnQuickSet.None;
  /** Arguments, as JSON when `_parseParams` is set. */
  _paramsList: string[] = [];
  _parseParams = false;
  /** Names a function of the same holder that gives the argument instead; it gets `_customEventNode`. */
  _paramFunc = '';
  _customEventNode: Node | null = null;

  protected override attach(): void {
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.perform);
  }

  private perform(): void {
    if (this._quickSet === BtnQuickSet.Open) JumpMgr.Ins.jumpTo(this._viewName);
    else if (this._quickSet === BtnQuickSet.Close) UIMgr.Ins.close(this._viewName);
    else this.callFunction();
  }

  private callFunction(): void {
    const holder = this.findHolder();
    const args = this._paramFunc
      ? [this.call(holder, this._paramFunc, [this._customEventNode])]
      : this._paramsList.map((text) => (this._parseParams ? JSON.parse(text) : text));
    this.call(holder, this._funcName, args);
  }

  private findHolder(): object | null {
    const type = ClassUtils.getClass(this._viewName);
    if (!type) return null;
    if (this._type === BtnFuncType.Instance) return Reflect.get(type, 'Ins');
    return this._type === BtnFuncType.View ? UIMgr.Ins.getView(type as Class<View>) : type;
  }

  private call(holder: object | null, name: string, args: unknown[]): unknown {
    const run: unknown = holder && Reflect.get(holder, name);
    if (typeof run === 'function') return run.apply(holder, args);
    this.logError(`Button "${this.node.name}" finds no function "${name}" of "${this._viewName}"`);
    return undefined;
  }
}
