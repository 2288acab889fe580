import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { pointer } from '#engine/input/Pointer';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { TestProxy } from '#module/app/testing/TestProxy';
import { showCharacter } from '../gallery/character';
import { findView } from '../gallery/views';
import type { FrameRecorder } from './FrameRecorder';
import { findVisibleNode, tapPointOf } from './findVisibleNode';

/** Duration of a tap in frames. */
const TAP_FRAMES = 5;
/** Duration of a drag in frames. */
const DRAG_FRAMES = 12;

/** Actions that a film can contain, by name. The film tool takes them as arguments, for example `tap=btn_close`. */
export const acts: Record<string, (camera: FrameRecorder, argument: string) => Promise<void>> = {
  /** Opens a view: `view=BattleDebugView?hero=41000101`. */
  async view(_, address) {
    const [name, query] = address.split('?');
    const { type, makeData } = await findView(name);
    UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams(query)));
  },

  /** Opens a module by its id. Works only in the complete game, not in the gallery. */
  async jump(_, moduleId) {
    JumpMgr.Ins.jumpTo(Number(moduleId));
  },

  /** Opens the page of an activity by its code. Works only in the complete game, started with `ACTIVITIES=all`. */
  async activity(_, code) {
    ActivityModule.Ins.openViewByCode(Number(code));
  },

  /**
   * Runs a test command: `command=setChampionNum:{"num":9}`. Works only in the complete game, started with
   * `TEST_COMMANDS=1`.
   */
  async command(camera, argument) {
    const [cmd, extra] = argument.split(/:(.*)/s);
    TestProxy.Ins.MakeTestOperRequest({ cmd, extra });
    await camera.runFrames(30);
  },

  async close(_, name) {
    UIMgr.Ins.close(name);
  },

  async model(_, id) {
    showCharacter(id);
  },

  async action(_, name) {
    findVisibleNode('character').getComponent(RoleSpine)!.playOnceAction(name);
  },

  async tap(camera, target) {
    // Waits because nodes ignore touches for a moment after they have appeared.
    while (pointer.isIgnoringTouches(findVisibleNode(target))) await camera.runFrames(1);
    const { x, y } = tapPointOf(target);
    pointer.down(x, y);
    await camera.runFrames(TAP_FRAMES);
    pointer.up(x, y);
  },

  /**
   * Drags a node, in design pixels: `drag=list_items:300` moves up by 300, `drag=pos5:140,110` moves right by 140 and
   * up by 110.
   */
  async drag(camera, argument) {
    const [, target, right = 0, up] = argument.match(/^(.*):(?:(-?\d+),)?(-?\d+)$/) ?? [];
    const { x, y } = tapPointOf(target);
    const [goalX, goalY] = [x + Number(right), y + Number(up)];
    pointer.down(x, y);
    for (let i = 1; i <= DRAG_FRAMES; i++) {
      pointer.move(x + ((goalX - x) * i) / DRAG_FRAMES, y + ((goalY - y) * i) / DRAG_FRAMES);
      await camera.runFrames(1);
    }
    pointer.up(goalX, goalY);
  },

  /** Waits for a number of seconds, for example for an animation that starts by itself. */
  async wait(camera, seconds) {
    await camera.runFrames(Number(seconds) * 60);
  },
};
