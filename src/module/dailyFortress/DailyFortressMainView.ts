import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { getOpenChapters, isStageOpen } from '#config/challenges/fortress';
import { DailyFortressChapterLO, DailyFortressStageLO } from '#config/tables/stage';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BattleMgr } from '../battle/BattleMgr';
import { CommonModule } from '../common/CommonModule';
import { helpHandler } from '../common/help/helpHandler';
import { BattleFormationComponent } from '../formation/teams/BattleFormationComponent';
import { watchCurrencies } from '../growth/watchCurrencies';
import { DailyFortressEventType } from './DailyFortressEventType';
import { DailyFortressModule } from './DailyFortressModule';
import type { DailyFortressStageCompVo } from './DailyFortressStageComp';
import './DailyFortressRewardComp';
import './DailyFortressStageComp';
import type { DailyFortressTabCompVo } from './DailyFortressTabComp';
import './DailyFortressTabComp';

/** Main screen of the daily fortress: the heroes sleep in one bed, and dream of the nightmares in the list. */
@RefClass
export class DailyFortressMainView extends BaseView {
  override readonly skinName = 'daily_fortress/prefabs/daily_fortress_main_view';
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override readonly hidesMenu = true;
  private chapter: DailyFortressChapterLO | undefined;
  /** Weekday for which a chapter was last selected automatically. */
  private weekday = 0;

  override addEvents(): void {
    const type = Battle.EBattleTypeDailyFortress;
    this.onTap('btn_close', () => CommonModule.Ins.leaveMode(this));
    this.onTap('btn_help', helpHandler({ moduleId: Module.DailyFortress }));
    this.onTap('btn_add', () => DailyFortressModule.Ins.openBuyTimeView());
    this.onTap('go_shop_btn', () => JumpMgr.Ins.jumpIfUnlocked(Module.ShopDecompose));
    this.listen(DailyFortressModule.Ins, DailyFortressEventType.InfoUpdate, () =>
      this.runOnNextFrame(this.onInfoUpdate),
    );
    watchCurrencies(this, this.showOwnedCurrency);
    BattleMgr.Ins.onViewShow(type);
    this.addCleanup(() => BattleMgr.Ins.onViewHide(type));
  }

  /** Selects a chapter that is open today. */
  override updateView(): void {
    const { weekday } = DailyFortressModule.Ins.fortressState;
    this.weekday = weekday;
    this.chapter = getOpenChapters(weekday)[0] ?? DailyFortressChapterLO.store.getValues()[0];
    this.component('lineup', BattleFormationComponent).moduleId = Module.DailyFortress;
    const { allow } = UnlockMgr.Ins.checkPass(Module.ShopDecompose);
    this.node('shop_group').active = allow && JumpMgr.Ins.hasTarget(Module.ShopDecompose);
    this.updateStages();
    this.scrollToRecommended();
  }

  /** Scrolls to the recommended nightmare. The nightmare before it stays visible. */
  private scrollToRecommended(): void {
    const recommendedIndex = this.stages.findIndex(({ isRecommended }) => isRecommended);
    this.component('stage_list', ScrollerListComponent).scrollToIndex(Math.max(0, recommendedIndex - 1));
  }

  /** Redraws the nightmares. After midnight, also selects a chapter of the new day. */
  private onInfoUpdate(): void {
    if (this.weekday === DailyFortressModule.Ins.fortressState.weekday) this.updateStages();
    else this.updateView();
  }

  private updateStages(): void {
    const { cTimes } = DailyFortressModule.Ins;
    this.label('buyTimes').string = `可挑战次数：${cTimes}`;
    this.component('tab_list', ListView).dataProvider = Array.from(
      DailyFortressChapterLO.store.getValues(),
      (chapter, i): DailyFortressTabCompVo => ({
        chapter,
        style: (i % 3) + 1,
        isChosen: chapter === this.chapter,
        onChoose: (chosen) => this.selectChapter(chosen),
      }),
    );
    this.component('stage_list', ScrollerListComponent).dataProvider = this.stages;
    this.showOwnedCurrency();
  }

  /**
   * Shows how much the player has of the item that this chapter's nightmares give. The shop accepts that item as
   * payment.
   */
  private showOwnedCurrency(): void {
    const [currency] = DailyFortressStageLO.get(this.chapter?.stageL?.[0] ?? 0)?.commonReward?.entites ?? [];
    this.sprite('res_icon').replace(currency?.icon ?? '');
    this.label('res_lb').string = NumberFormatUtils.formatNumStyle1(currency?.hasNum ?? 0);
  }

  /**
   * The chapter's nightmares. Recommends the first open one that the player hasn't beaten. If all are beaten,
   * recommends the last open one.
   */
  private get stages(): DailyFortressStageCompVo[] {
    const { chapter } = this;
    const { section, passed } = DailyFortressModule.Ins.fortressState;
    if (!chapter) return [];
    const rows = Array.from(chapter.stageL ?? []).flatMap((code) => DailyFortressStageLO.get(code) ?? []);
    const openStages = rows.filter((row) => isStageOpen(row, section));
    const recommended = openStages.find(({ code }) => !passed.includes(code)) ?? openStages[openStages.length - 1];
    return rows.map((stageCfg) => ({
      unlock: openStages.includes(stageCfg),
      isPass: passed.includes(stageCfg.code),
      isRecommended: stageCfg === recommended,
      chapterCfg: chapter,
      stageCfg,
    }));
  }

  private selectChapter(chapter: DailyFortressChapterLO): void {
    this.chapter = chapter;
    this.updateStages();
    this.scrollToRecommended();
  }
}
