/*
 * Runs the window of the claw machines, from the tap on a button to the display of the prizes. A
 * tap leads to ToyMakerModule, whose events then drive the view: the start of a grab blocks the
 * window with the busy node, and the prizes are kept in a field until the animation ends, the
 * player taps or the view closes. They are then handed back to the module, and the machine is
 * reset when the reward view closes or the grab fails. Changes of the infos or currencies refresh
 * prices, timer and points.
 */
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { TimerComponent } from '#component/widget/TimerComponent';
import type { EntityTriple, RewardList } from '#config/schema/entities';
import { ToyMakerEntryLO, ToyMakerPoolLO } from '#config/tables/toy';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { BaseView } from '#core/view/BaseView';
import { GUARANTEED_GRAB_INTERVAL, ToyMachineType } from '#define/ToyMaker';
import { RefClass } from '#engine/base/ClassUtils';
import { TOGGLED_EVENT, Toggle } from '#engine/form/Toggle';
import type { Node } from '#engine/scene/Node';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { helpHandler } from '../common/help/helpHandler';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { watchCurrencies } from '../growth/watchCurrencies';
import { CountPurpose, openCountPanel } from './countPanel';
import { DriftingToys } from './DriftingToys';
import { ToyMachine } from './ToyMachine';
import { ToyMakerEventType, ToyMakerModule } from './ToyMakerModule';
import { ToyMakerPreView } from './ToyMakerPreView';
import { ToyPoints } from './ToyPoints';

const SKIP_KEY = 'ToyMakerView';
/**
 * The order also decides the order of the tokens in the resource bar, after the diamonds.
 */
const MACHINES = [ToyMachineType.Common, ToyMachineType.Senior];
const DIAMONDS = [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond] as const;

/** Window of the claw machines. */
@RefClass
export class ToyMakerView extends BaseView {
  override readonly skinName = 'toyMaker/prefabs/view/toyMakerView';
  override isOpaque = true;

  /** Prizes that were received but not yet shown. */
  private prizes: RewardList | null = null;

  private get machine(): ToyMachine {
    return this.component('machine', ToyMachine);
  }

  private get pointsTrack(): ToyPoints {
    return this.component('rewardNode', ToyPoints);
  }

  private get skipToggle(): Toggle {
    return this.component('toggle_skip', Toggle);
  }

  override init(root: Node): void {
    super.init(root);
    const { skipToggle } = this;
    skipToggle.node.on(TOGGLED_EVENT, () => UserCacheMgr.Ins.saveBaseTypeData(SKIP_KEY, skipToggle.isChecked));
  }

  override initRunData(): void {
    // Comparing with true makes a missing entry count as unchecked.
    this.skipToggle.isChecked = UserCacheMgr.Ins.getData<boolean>(SKIP_KEY) === true;
    // A machine without a price has no token to show. It must be dropped here, because the entries
    // are destructured below.
    const tokens = MACHINES.map(tokenPriceOf).filter((token) => token !== undefined);
    this.component('resource_bar', ResourseBarComponent).setData({
      data: [DIAMONDS, ...tokens].map(([type, code]) => [type, code, true]),
      gap: 8,
    });
    this.component('driftAnimContent', DriftingToys).show(getPrizeIcons());
    // Must come before updateGrade, so that the bar fills from 0 to the current points whenever
    // the view opens.
    this.pointsTrack.reset();
    this.resetMachine();
    this.updateItem();
    this.pointsTrack.updateGrade();
  }

  override addEvents(): void {
    const module = ToyMakerModule.Ins;
    this.onTap('btnClose', this.close);
    this.onTap('btn_common', () => this.grab(ToyMachineType.Common));
    this.onTap('btn_senior', () => this.grab(ToyMachineType.Senior));
    this.onTap('btn_preview', () => UIMgr.Ins.open(ToyMakerPreView, UILayerType.View));
    this.onTap('instructions', helpHandler({ moduleId: Module.ToyMaker }));
    // A tap before the answer has arrived does nothing, because there are no prizes to show yet,
    // and the window stays blocked.
    this.onTap('busy', this.showPrizes);
    this.showNotice(NoticeType.toyMakerCommonRedpoint, 'btn_common');
    this.showNotice(NoticeType.toyMakerSeniorRedpoint, 'btn_senior');
    this.showNotice(NoticeType.toyMakerGradeRewardRedpoint, 'gift');
    this.listen(module, ToyMakerEventType.grabStart, (_, [machine, isFree]) => this.startMachine(machine, isFree));
    this.listen(module, ToyMakerEventType.grabFail, this.resetMachine);
    // Resets the machine after the reward view was closed.
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, this.resetMachine);
    this.listen(module, ToyMakerEventType.toyMaker, (_, [prizes]) => this.revealPrizes(prizes));
    this.listen(module, ToyMakerEventType.infoUpdate, () => this.pointsTrack.updateGrade());
    this.listen(module, ToyMakerEventType.infoUpdate, this.updateItem);
    watchCurrencies(this, this.updateItem);
  }

  override onClose(): void {
    // The player already owns these prizes, so closing must not swallow their display.
    this.showPrizes();
  }

  updateItem(): void {
    this.updateCost();
  }

  /**
   * Refreshes everything that depends on the machine infos or tokens. Missing infos count as
   * zeros, so no free grab is offered before the server has answered.
   */
  updateCost(): void {
    const { cTimes = 0, freeDt = 0 } = ToyMakerModule.Ins.getCommonInfo() ?? {};
    const { hTimes = 0 } = ToyMakerModule.Ins.getSpecialInfo() ?? {};
    this.showPrice('btn_common', cTimes > 0 ? undefined : tokenPriceOf(ToyMachineType.Common));
    this.showPrice('btn_senior', tokenPriceOf(ToyMachineType.Senior));
    this.node('gp_free').active = cTimes > 0;
    this.node('gp_height_free').active = freeDt > 0;
    // freeDt is a point in time on the server's clock, so the time left is its difference from
    // serverTime.
    this.component('gp_height_free', TimerComponent).setLeftTime(freeDt - GameMgr.Ins.serverTime);
    // The remainder is subtracted so that the result is never 0. With an interval of 10, 0 grabs
    // give 10, 9 grabs give 1, and 10 grabs give 10 again.
    this.component('highTips', RichText).string = getGuaranteeText(
      GUARANTEED_GRAB_INTERVAL - (hTimes % GUARANTEED_GRAB_INTERVAL),
    );
  }

  /** Gives all balls in the machine the colour of a quality. */
  findNodeInSpine(color: number): void {
    this.machine.colorBalls(color);
  }

  /**
   * Clears the button's cost if there is no token, or if its type or code is 0.
   */
  private showPrice(button: string, token: EntityTriple | undefined): void {
    const [type, code, num] = token ?? [];
    this.component(button, ColorCostBtnComponent).cost = type && code ? { type, code, num } : undefined;
  }

  /** Starts a free grab at once. If the grab isn't free, the player first chooses how often to grab. */
  private grab(toyMakerType: ToyMachineType): void {
    // Requests the machines' state if it is missing, because the client can't know without it whether a grab is free.
    if (!ToyMakerModule.Ins.getCommonInfo()) ToyMakerModule.Ins.fetch();
    else if (ToyMakerModule.Ins.hasFreeGrab(toyMakerType)) ToyMakerModule.Ins.grab(toyMakerType, 1);
    else openCountPanel({ type: CountPurpose.Grab, toyMakerType });
  }

  /**
   * Blocks the window even if the animation is skipped, because the answer is still pending. A
   * free grab starts the machine without naming its type.
   */
  private startMachine(machine: ToyMachineType, isFree: boolean): void {
    this.node('busy').active = true;
    if (!this.skipToggle.isChecked) this.machine.startGrab(isFree ? undefined : machine);
  }

  private revealPrizes(prizes: RewardList): void {
    // Must be stored before anything is shown, because showPrizes reads this field on both paths.
    this.prizes = prizes;
    // All balls get the colour of the best prize: colours 3, 5 and 4 give 5.
    const highestQuality = Math.max(...prizes.entites.map(({ color }) => color));
    if (this.skipToggle.isChecked) this.showPrizes();
    else
      this.machine.give(
        () => this.findNodeInSpine(highestQuality),
        () => this.showPrizes(),
      );
  }

  /** Shows the prizes once: after the animation, or earlier if the player taps or leaves. */
  private showPrizes(): void {
    const { prizes } = this;
    if (!prizes) return;
    // Cleared before the prizes are handed over. If the player taps during the animation, its
    // final callback then finds null and doesn't show them again.
    this.prizes = null;
    this.node('busy').active = false;
    ToyMakerModule.Ins.showPrizes(prizes);
  }

  /**
   * Makes the window usable again. Runs when the view opens, after a failed grab, and after the
   * reward view has closed.
   */
  private resetMachine(): void {
    this.node('busy').active = false;
    this.machine.reset();
  }
}

/**
 * Uses only the first cost of a machine, and gives undefined if the row or its costs are missing.
 */
const tokenPriceOf = (machine: ToyMachineType) => ToyMakerEntryLO.get(machine)?.itemCosts?.triples[0];

/**
 * The Set drops repeated icons, and the empty array makes flatMap leave out pool rows without a
 * reward or icon.
 */
const getPrizeIcons = (): string[] => [
  ...new Set(ToyMakerPoolLO.store.getValues().flatMap(({ rewards }) => rewards?.get(0)?.icon ?? [])),
];

/**
 * Builds the hint for the guaranteed toy, for example with 3次 for 3 remaining grabs. The toy's
 * name has an outline of its own, nested in that of the whole text.
 */
function getGuaranteeText(grabs: number): string {
  const getBeigeText = (text: string) => RichTextUtils.getColored(text, '#ecd1a3');
  const toyText = RichTextUtils.getColored('橙色玩具', '#f4ead9');
  const introText = `${getBeigeText('再高级抓取')}${RichTextUtils.getColored(`${grabs}次 ,`, '#fad166')} ${getBeigeText('必得')}`;
  return `<outline color=#31181A width=3>${introText}<outline color=#651d1d width=3>${toyText}</outline> ${getBeigeText('以上!')}</outline>`;
}
