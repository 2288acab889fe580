import { UIMgr } from '#core/manager/UIMgr';
import { Widget } from '#engine/arrange/Widget';
import { engine } from '#engine/frame/Engine';
import { openPage } from '#engine/frame/openPage';
import { Node } from '#engine/scene/Node';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { UILayerType } from '#extension/view/layers';
import { LetterPanel } from './examples/LetterPanel';

await openPage(document.querySelector<HTMLCanvasElement>('#game')!, '/content/');
engine.before.push((dt) => UpdateMgr.Ins.onUpdate(dt));
engine.after.unshift((dt) => UpdateMgr.Ins.onLateUpdate(dt));
ResourceManager.sInstance.init(60, 5);
const root = new Node('ViewRoot');
engine.root.addChild(root);
root.addComponent(Widget, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
UIMgr.Ins.init(root, 'prefabs/view/', 720, root.height, 60);
UIMgr.Ins.open(LetterPanel, UILayerType.View, {
  theme: '联盟嘉奖',
  from: '来自：奔跑的柯基',
  text: '各位狗将：\n　　昨夜的联盟大战打得漂亮！首领被我们追着跑了三条街，特此送上骨头与钻石，请查收。\n　　今晚八点，城堡门口集合，不见不散！',
});
