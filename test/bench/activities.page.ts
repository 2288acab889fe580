import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { DAY } from '#define/Time';
import { clock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { ActivityConfig } from '#module/activity/common/ActivityConfig';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { BagModule } from '#module/bag/BagModule';
import { ActivityBaseInfo_Activity_S2C } from '#proxy/ActivityProto';
import { limitRow, medianTimes } from './measure';
import { openSmallStage } from './smallStage';

const ACTIVITY_COUNT = 60;
const CHANGES_PER_RUN = 20;
const BONE_CODE = 30000101;

/** Activity whose red dot depends on the number of an item in the bag, as in board activities and exchange shops. */
class BoardActivity {
  readonly view = 'ActView10';
  readonly moduleInfo = { noticeFunc: () => BagModule.Ins.getItemNumByID(BONE_CODE) > 1000 };
}

/** Measures how long 60 activities take when the game starts, and after each change of the bag. */
export default async function measureActivities() {
  await openSmallStage();
  const codes = Array.from({ length: ACTIVITY_COUNT }, (_, i) => 50_000 + i);
  const now = Math.floor(clock.now() / 1000);
  const rows = Array.from({ length: 30 }, (_, id) => [id, [[3, BONE_CODE, id]], [[3, BONE_CODE, 5]], 3]);
  const infos = codes.map((code) => {
    ActivityConfig.registerConfig(code, BoardActivity);
    const info = { code, startDt: now - DAY, endDt: now + DAY, config: JSON.stringify(rows), content: '[]' };
    return Object.assign(new ActivityBaseInfo_Activity_S2C(), info);
  });
  const data = JSON.stringify({ tasks: rows.map(([code]) => ({ code, key: 5, isTarget: false })) });
  // Simulates the buttons of the home screen, whose red dots depend on activities.
  for (let i = 0; i < 20; i++) {
    const node = new Node();
    engine.root.addChild(node);
    NoticeMgr.Ins.addNoticeListener(NoticeType.ACTIVITY_ERANCE[i % 5], node);
  }
  const module = ActivityModule.Ins;
  module.onEnterGame();
  const enter = () => {
    module.setInfos(infos);
    for (const code of codes) module.storeJsonData(code, data);
    engine.step(1 / 60);
  };
  const leave = () => module.removeAllExcept([]);
  const { enter: enterTime } = medianTimes({ enter, leave });
  enter();
  // Repeats the change, because the browser's clock is too coarse to time a single one.
  const repeatChange = (change: () => void) => () => {
    for (let i = 0; i < CHANGES_PER_RUN; i++) {
      change();
      engine.step(1 / 60);
    }
  };
  const change = repeatChange(() => BagModule.Ins.addItems([{ code: BONE_CODE, num: 1 }]));
  const { change: changeTime, frame } = medianTimes({ change, frame: repeatChange(() => {}) }, 101);
  leave();
  return [
    limitRow(`loading the data of ${ACTIVITY_COUNT} activities when the game starts`, enterTime, 10),
    limitRow(
      `a change of the bag while ${ACTIVITY_COUNT} activities are running`,
      (changeTime - frame) / CHANGES_PER_RUN,
      0.5,
    ),
  ];
}
