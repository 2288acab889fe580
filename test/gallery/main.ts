import { UIMgr } from '#core/manager/UIMgr';
import { openPage } from '#engine/frame/openPage';
import { UILayerType } from '#extension/view/layers';
import { openStage } from '../harness/stage';
import { LetterPanel } from './examples/LetterPanel';

await openPage(document.querySelector<HTMLCanvasElement>('#game')!, '/content/');
openStage();
UIMgr.Ins.open(LetterPanel, UILayerType.View, {
  theme: '联盟嘉奖',
  from: '来自：奔跑的柯基',
  text: '各位狗将：\n　　昨夜的联盟大战打得漂亮！首领被我们追着跑了三条街，特此送上骨头与钻石，请查收。\n　　今晚八点，城堡门口集合，不见不散！',
});
