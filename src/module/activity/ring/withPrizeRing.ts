/*
 * Builds a view class that adds a ring of prizes to an activity page. Prizes, weights and cost
 * come from the activity's content, and prize numbers count from one, so prize 1 belongs to the
 * first slot under reward_parent. A tap on a run button checks the cost, clears the old highlights
 * and sends the draw. The answer goes to commonOperationHandle, which turns rewards into prize
 * numbers and either lights them at once or has the runner light them as it passes. Distances are
 * measured from the runner's lap count at the start of each run.
 */
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { AudioConfig } from '#define/AudioConfig';
import { Toggle } from '#engine/form/Toggle';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { findPositionOnRing, type RingCode, type RingSlot } from '#rules/activities/rings';
import type { DataOf } from '#rules/activities/types';
import { helpHandler } from '../../common/help/helpHandler';
import { watchAmount } from '../../entity/entityStores';
import { ownedAmount } from '../../entity/ownedAmount';
import { rewardTriples } from '../../entity/rewardTriples';
import { ActivityModule } from '../common/ActivityModule';
import type { ActivityAnswer } from '../common/ActivityModuleEventType';
import { rememberToggle } from '../common/page/rememberToggle';
import type { ActivityViewBase } from '../common/page/withActivity';
import { parseAnswerInfo } from '../common/parseAnswerInfo';
import { showItemSources } from '../common/showItemSources';
import { LuckyTableItemComp } from './LuckyTableItemComp';
import { RingRunner } from './RingRunner';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type AnyView = abstract new (...args: any[]) => ActivityViewBase;

/** Number of full laps before the lap on which the vehicle stops at the prize. */
const FULL_LAPS = 1;

/**
 * Adds a prize draw to the view of an activity. A vehicle circles twelve prizes, lights up the drawn ones and stops at
 * the best of them.
 */
export function withPrizeRing<B extends AnyView>(base: B, ring: RingCode) {
  abstract class PrizeRingView extends base {
    override code: Code = ring;
    readonly onBtnHelpTap = helpHandler({ moduleId: getActivityModuleId(ring) });

    protected get runner(): RingRunner {
      return this.component('runner', RingRunner);
    }

    /**
     * Slots in scene order, which must match the order of the configured prizes because the two
     * are paired by index.
     */
    private get slots(): LuckyTableItemComp[] {
      return this.node('reward_parent').getComponentsInChildren(LuckyTableItemComp);
    }

    /**
     * The second part of the content. It is empty while there is no content, so the view then
     * shows no prizes instead of failing.
     */
    private get _actConfig(): readonly RingSlot[] {
      return ActivityModule.Ins.getContent(ring)?.[1] ?? [];
    }

    /**
     * Takes the first entity of each slot's reward list, which is the third value of the slot; the
     * second value is the weight that rarestOf reads.
     */
    private get prizes(): EntityTriple[] {
      return this._actConfig.map(([, , [prize]]) => prize);
    }

    private get _actCost(): EntityTriple | undefined {
      return ActivityModule.Ins.getContent(ring)?.[0][0];
    }

    protected get progress(): DataOf<RingCode> | undefined {
      return ActivityModule.Ins.getData(ring);
    }

    override init(root: Node, isWindow?: boolean): void {
      super.init(root, isWindow);
      // The key contains the activity's code, so each ring remembers its own choice to skip the
      // animation.
      rememberToggle(this.component('toggle_skip', Toggle), `ActView${ring}_ToggleText`);
    }

    override addEvents(): void {
      super.addEvents();
      this.onTap('btn_close', this.close);
      this.onTap('btn_help', this.onBtnHelpTap);
      this.onTap('btnRun1', () => this.startRun(1, 'btnRun1'));
      this.onTap('btnRun10', () => this.startRun(10, 'btnRun10'));
      this.onTap('costClickNode', this.showCostSources);
      this.onTap('blockNode', this.skipRewardAnimations);
      // Without a configured cost the watcher gets zeros, and updateCost returns early. The cost
      // is read once here, while the other methods read it afresh.
      const [type, code] = this._actCost ?? [0, 0];
      this.addCleanup(watchAmount(type, code, () => this.updateCost()));
      this.resetData();
    }

    override updateView(): void {
      this.creatorAllRewards();
      this.decorateTimer(this.label('lb_time'));
      this.updateCost();
    }

    private creatorAllRewards(): void {
      const { slots } = this;
      this.prizes.map(toRecord).forEach((info, i) => {
        const shownPrize = slots[i]?.data?.info;
        // Writes to a slot only if its code or amount differs, so repeated updates leave unchanged
        // slots alone. Prizes beyond the last slot are ignored.
        if (slots[i] && (shownPrize?.code !== info.code || shownPrize.num !== info.num))
          slots[i].data = { info, index: i + 1 };
      });
    }

    /**
     * The node is active only while the view is busy, and a tap on it skips the reward animations.
     */
    override onBusyChange(isBusy: boolean): void {
      this.node('blockNode').active = isBusy;
    }

    override commonOperationHandle(_type: unknown, [, answer]: [unknown, ActivityAnswer]): void {
      const { prizes } = this;
      const { bingo = rewardTriples(answer.clientReward) } = parseAnswerInfo<RingCode>(answer);
      // Rewards that have no position on the ring are dropped. If none is left, no run is
      // animated, which also protects rarestOf from an empty list.
      const drawnPrizes = bingo.flatMap((prize) => findPositionOnRing(prize, prizes) ?? []);
      if (this.component('toggle_skip', Toggle).isChecked) this.lightPrizes(drawnPrizes);
      else if (drawnPrizes.length > 0) this.playRewardAnimation(answer, this.createRunAnimation(drawnPrizes));
    }

    private startRun(times: number, button: string): void {
      const cost = this._actCost;
      if (!cost || this.isBusy) return;
      // With a cost of 3, ten draws need 30 items; an owner of 29 gets the message and nothing is
      // sent.
      if (ownedAmount(cost) < cost[2] * times) PopMgr.Ins.showReason('道具不足');
      else {
        this.resetData();
        this.operate({ times }, button);
      }
    }

    /** Returns the animation in which the vehicle passes all drawn prizes and stops briefly at the best one. */
    private createRunAnimation(drawnPrizes: readonly number[]): Tween {
      const { runner } = this;
      const rarest = this.rarestOf(drawnPrizes);
      // Part of a lap from the runner's present place forward to a prize, from 0 up to but not
      // including 1. Adding 2 keeps the remainder from turning negative when the prize lies
      // behind. With the prize at 0.25 and the runner at 0.75, (0.25 - 0.75 + 2) % 1 gives 0.5.
      const countLapsTo = (prize: number) => (runner.positionOfPrize(prize) - runner.laps + 2) % 1;
      const laps = FULL_LAPS + countLapsTo(rarest);
      // Sorted by distance, because lightPassed looks only at the first entry. Every entry is less
      // than a lap away, so the full lap before the final stretch passes them all.
      const otherPrizes = drawnPrizes
        .filter((prize) => prize !== rarest)
        .sort((a, b) => countLapsTo(a) - countLapsTo(b));
      const start = runner.laps;
      const lightPassed = () => {
        // A loop rather than a single check, since one frame may carry the runner past several
        // prizes, and a prize drawn twice has two entries at the same distance.
        while (otherPrizes.length && runner.laps - start >= lapsToPrize.get(otherPrizes[0])!)
          this.lightPrize(otherPrizes.shift()!);
      };
      // Distances are stored before the tween starts, because countLapsTo depends on runner.laps,
      // which changes during the run. The map must exist before the first update calls
      // lightPassed.
      const lapsToPrize = new Map(drawnPrizes.map((prize) => [prize, countLapsTo(prize)]));
      // The duration grows with the distance, so the average speed stays the same: 1.5 laps take
      // 1.5 times lapTime. The final delay holds the runner at the rarest prize before the
      // animation ends.
      return tween(runner)
        .by(laps * runner.lapTime, { laps }, { onUpdate: lightPassed })
        .call(() => this.lightPrize(rarest))
        .delay(0.6);
    }

    /** Returns the prize that is drawn most rarely. */
    private rarestOf(drawnPrizes: readonly number[]): number {
      // A prize without a configured slot weighs 0 and so counts as the rarest.
      const weightOf = (prize: number) => this._actConfig[prize - 1]?.[1] ?? 0;
      // On equal weights the prize drawn first wins. The list must not be empty, as reduce has no
      // starting value here.
      return drawnPrizes.reduce((rarest, prize) => (weightOf(prize) < weightOf(rarest) ? prize : rarest));
    }

    protected lightPrize(prize: number): void {
      this.slots[prize - 1]?.chooseFunc();
      AudioMgr.Ins.playSound(AudioConfig.Coin);
    }

    private lightPrizes(drawnPrizes: readonly number[]): void {
      // The set removes duplicates, so a prize drawn several times is lit and heard once.
      for (const prize of new Set(drawnPrizes)) this.lightPrize(prize);
    }

    protected resetData(): void {
      for (const slot of this.slots) slot.hideCurChoose();
    }

    private updateCost(): void {
      const cost = this._actCost;
      if (!cost) return;
      const [type, code, num] = cost;
      const owned = ownedAmount(cost);
      this.label('costHasNum').string = `${owned}`;
      // The dot appears once ten draws are affordable: at a cost of 3, from 30 items on.
      this.node('run_dot').active = owned >= 10 * num;
      this.component('btnRun1', ColorCostBtnComponent).cost = { type, code, num };
      this.component('btnRun10', ColorCostBtnComponent).cost = { type, code, num: 10 * num };
    }

    private showCostSources(): void {
      if (this._actCost) showItemSources(this._actCost);
    }
  }
  return PrizeRingView;
}
