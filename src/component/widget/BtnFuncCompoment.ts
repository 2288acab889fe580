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

/** Kind of object whose function a button calls. Layouts store the numeric values. */
export enum BtnFuncType {
  None = 0,
  /** The open view of the class. */
  View = 1,
  /** The singleton (`Ins`) of the class. */
  Instance = 2,
  /** The class itself, for static functions. */
  Func = 3,
}

export enum BtnQuickSet {
  None = 0,
  Open = 1,
  Close = 2,
}

/** A button whose action is defined in the layout: opens or closes a view, or calls a function by name. */
@RefClass
export class BtnFuncCompoment extends BaseComponent {
  static override readonly requires = [GameButton];

  /** Name of the view's class, or of the class whose function is called. */
  _viewName = '';
  _funcName = '';
  _type = BtnFuncType.None;
  _quickSet = BtnQuickSet.None;
  /** Arguments of the function. */
  _paramsList: string[] = [];
  /** Whether the arguments are parsed as JSON. */
  _parseParams = false;
  /**
   * Name of a function that returns the argument for `_funcName`. The function belongs to the same object as
   * `_funcName`. If it is set, `_paramsList` is ignored.
   */
  _paramFunc = '';
  /** Argument of the function named by `_paramFunc`. */
  _customEventNode: Node | null = null;

  protected override attach(): void {
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.runAction);
  }

  private runAction(): void {
    if (this._quickSet === BtnQuickSet.Open) JumpMgr.Ins.jumpTo(this._viewName);
    else if (this._quickSet === BtnQuickSet.Close) UIMgr.Ins.close(this._viewName);
    else this.callFunction();
  }

  private callFunction(): void {
    const target = this.findTarget();
    const args = this._paramFunc
      ? [this.call(target, this._paramFunc, [this._customEventNode])]
      : this._paramsList.map((text) => (this._parseParams ? JSON.parse(text) : text));
    this.call(target, this._funcName, args);
  }

  private findTarget(): object | null {
    const type = ClassUtils.getClass(this._viewName);
    if (!type) return null;
    if (this._type === BtnFuncType.Instance) return Reflect.get(type, 'Ins');
    return this._type === BtnFuncType.View ? UIMgr.Ins.getView(type as Class<View>) : type;
  }

  private call(target: object | null, name: string, args: unknown[]): unknown {
    const run: unknown = target && Reflect.get(target, name);
    if (typeof run === 'function') return run.apply(target, args);
    this.logError(`Button "${this.node.name}" can't call "${name}": "${this._viewName}" has no such function`);
    return undefined;
  }
}
