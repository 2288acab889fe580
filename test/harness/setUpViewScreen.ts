import { UIMgr } from '#core/manager/UIMgr';
import { Widget } from '#engine/arrange/Widget';
import { engine } from '#engine/frame/Engine';
import { Component } from '#engine/scene/Component';
import { Node } from '#engine/scene/Node';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { UpdateMgr } from '#extension/time/UpdateMgr';

/** Passes frames on to `UpdateMgr`, as the client's entry component does. */
class FrameForwarder extends Component {
  override update(dt: number): void {
    UpdateMgr.Ins.onUpdate(dt);
  }

  override lateUpdate(dt: number): void {
    UpdateMgr.Ins.onLateUpdate(dt);
  }
}

/** Sets up a screen for views, without login and game. */
export function setUpViewScreen(): void {
  ResourceManager.sInstance.init(60, 5);
  const root = new Node('ViewRoot');
  engine.root.addChild(root);
  root.addComponent(FrameForwarder);
  root.addComponent(Widget, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
  UIMgr.Ins.init(root, 'prefabs/view/', 720, root.height, 60);
}
