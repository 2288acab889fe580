import { UIMgr } from '#core/manager/UIMgr';
import { ClassUtils, type ConcreteClass } from '#engine/base/ClassUtils';
import { loadSkeleton } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import type { BattleInterlude } from '#rules/battle/IBattleBridge';
import { BattleBossDescView, BOSS_EFFECTS } from './BattleBossDescView';
import { BattleBossTipView } from './BattleBossTipView';
import { bossIntroductionOf } from './bossIntroductionOf';

type BossInterlude = Exclude<BattleInterlude, { kind: 'story' }>;

/** Maximum number of seconds to wait for the skeletons. */
const LOAD_TIMEOUT = 2;

/** Returns the view of an announcement, and the skeletons that the view shows. */
function viewAndSkeletonsOf(interlude: BossInterlude): [view: ConcreteClass<View>, skeletons: readonly string[]] {
  const effect = ResPathUtils.getNewUIEffectPath;
  if (interlude.kind === 'bossTip') return [BattleBossTipView, [effect(interlude.animation)]];
  const { model } = bossIntroductionOf(interlude.code);
  return [BattleBossDescView, [model, ...Object.values(BOSS_EFFECTS).map(effect)]];
}

/**
 * Announces an enemy above the home screen and its menu, but below windows and results. Calls `done` once, however the
 * announcement ends. Call the returned function to end it early.
 */
export function playBossInterlude(interlude: BossInterlude, done: () => void): () => void {
  const [view, skeletons] = viewAndSkeletonsOf(interlude);
  const views = UIMgr.Ins;
  const endEvents = [UIEventType.Close, UIEventType.OpenFail] as const;
  let stopWaiting = () => {};
  let isOver = false;
  const endInterlude = () => {
    if (isOver) return;
    isOver = true;
    stopWaiting();
    for (const event of endEvents) views.removeListener(event, onViewEvent);
    views.close(view);
    done();
  };
  const onViewEvent = (_: UIEventType, [name]: [name: string]) => {
    if (name === ClassUtils.getClassName(view)) endInterlude();
  };
  for (const event of endEvents) views.addListener(event, onViewEvent);
  stopWaiting = whenLoaded(skeletons, () => views.open(view, UILayerType.Menu, interlude));
  return endInterlude;
}

/** Calls `run` when all skeletons have loaded, or after a timeout. The returned function cancels the call. */
function whenLoaded(skeletons: readonly string[], run: () => void): () => void {
  let remaining = skeletons.length;
  const stop = () => {
    remaining = 0;
    TimeMgr.Ins.remove(timer);
  };
  const finish = () => {
    stop();
    run();
  };
  const timer = TimeMgr.Ins.callLater(LOAD_TIMEOUT, finish);
  const onSkeletonLoaded = () => {
    if (--remaining === 0) finish();
  };
  for (const path of skeletons) loadSkeleton(path, MODEL_QUALITY.HIGH, onSkeletonLoaded);
  return stop;
}
