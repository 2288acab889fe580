/*
 * Draws one nightmare of the list and handles its taps. dataChanged fills the row from its data,
 * but the caption and the effect of a tap come from DailyFortressModule.getNightmareAction, which
 * is asked anew each time, so a tap follows the current state even if the caption is older. The
 * tap shows a reason, opens the purchase panel, or sends a sweep or a challenge. The help button
 * opens a panel with the enemies, and a challenge from there takes the same path as a tap.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import type { FortressAction } from '#config/challenges/fortress';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import type { StageEnemy } from '#config/tables/creep';
import type { DailyFortressChapterLO, DailyFortressStageLO } from '#config/tables/stage';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { Json } from '#extension/collection/Json';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { CommonStageInfoView } from '../common/stage/CommonStageInfoView';
import { DailyFortressModule } from './DailyFortressModule';
import { DailyFortressProxy } from './DailyFortressProxy';
import type { DailyFortressRewardCompVo } from './DailyFortressRewardComp';
import { weekdayText } from './weekdayText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DailyFortressStageComp: DailyFortressStageComp;
  }
}

export interface DailyFortressStageCompVo {
  readonly unlock: boolean;
  readonly isPass: boolean;
  readonly isRecommended: boolean;
  readonly chapterCfg: DailyFortressChapterLO;
  readonly stageCfg: DailyFortressStageLO;
}

/**
 * Caption and colour of the button for each action. `unknown` looks like `fight`, so a row drawn
 * before the number of tries has arrived doesn't claim that tries have to be bought.
 */
const BUTTON_STYLES: Readonly<Record<FortressAction | 'unknown', readonly [string, BTN_COLOR]>> = {
  fight: ['挑战', BTN_COLOR.YELLOW],
  sweep: ['扫荡', BTN_COLOR.GREEN],
  buy: ['加次数', BTN_COLOR.BLUE],
  closed: ['未开放', BTN_COLOR.GRAY],
  locked: ['未解锁', BTN_COLOR.GRAY],
  unknown: ['挑战', BTN_COLOR.YELLOW],
};

const uiPath = (name: string): string => `daily_fortress/ui/${name}`;

/** A nightmare with its rewards, and the button to fight it, sweep it or buy tries. */
@RefClass
export class DailyFortressStageComp extends BaseItemRenderComponent<DailyFortressStageCompVo> {
  stage_icon: GameSprite | null = null;
  stage_name_lb: Label | null = null;
  stage_help_btn: GameButton | null = null;
  reward_list: ListView | null = null;
  recommend_img: Node | null = null;
  go_btn: CommonButtonComponent | null = null;
  /** Marks the extra reward for the first victory. */
  first_pass_img: Node | null = null;
  cond_tip_lb: Label | null = null;
  dream_img: GameSprite | null = null;
  passed_img: Node | null = null;
  /** Shown instead of the button while the nightmare is locked. */
  lock: GameButton | null = null;

  private get buttonAction(): FortressAction | 'unknown' {
    const { chapterCfg, stageCfg } = this.data;
    return DailyFortressModule.Ins.getNightmareAction(chapterCfg, stageCfg);
  }

  override onEnable(): void {
    // The lock takes the button's place while the row is locked, and a tap on it has to explain
    // why. onButtonTap finds that out from the action, so both can share it.
    for (const button of [this.go_btn!, this.lock!]) this.listen(button, BtnEventType.OnTouchTap, this.onButtonTap);
    this.listen(this.stage_help_btn!, BtnEventType.OnTouchTap, this.showEnemies);
  }

  override dataChanged(): void {
    const { unlock, isPass, isRecommended, stageCfg } = this.data;
    const { typeIcon, stageName, hangUpSystemId, firstReward, commonReward } = stageCfg;
    const [caption, color] = BUTTON_STYLES[this.buttonAction];
    // Locked wins over passed here: without `unlock` the cloud is dream3 whatever `isPass` says,
    // whereas the icon on the next line depends on `isPass` alone.
    this.dream_img!.replace(uiPath(unlock ? (isPass ? 'dream1' : 'dream2') : 'dream3'));
    this.stage_icon!.replace(uiPath(isPass ? `${typeIcon}_tame` : typeIcon));
    this.stage_icon!.node.opacity = unlock ? 255 : 130;
    this.stage_name_lb!.string = stageName;
    this.recommend_img!.active = isRecommended;
    this.passed_img!.active = isPass;
    this.first_pass_img!.active = !isPass;
    // Filled in for unlocked rows too, because onButtonTap reads the text back from this label as
    // the reason for 'locked'.
    this.cond_tip_lb!.string = `通关第${hangUpSystemId}关后开启`;
    this.go_btn!.node.active = unlock;
    this.lock!.node.active = !unlock;
    Object.assign(this.go_btn!, { string: caption, color });
    // The reward for the first victory is left out once the nightmare is beaten. A text that
    // parses to null or undefined counts as no reward.
    const firstPassRewards: readonly EntityTriple[] = isPass ? [] : (Json.parse(firstReward) ?? []);
    // Rewards for the first victory come before the common ones. An amount below 1 stands for a
    // chance: 0.3 gets the mark and 1 doesn't, while a record without an amount counts as 0 and
    // gets it too.
    this.reward_list!.dataProvider = [...firstPassRewards, ...(commonReward?.triples ?? [])]
      .map(toRecord)
      .map((entity): DailyFortressRewardCompVo => ({ entity, isChance: (entity.num ?? 0) < 1 }));
  }

  private onButtonTap(): void {
    const { chapterCfg, stageCfg } = this.data;
    const { Ins } = DailyFortressModule;
    const request = { chapterCode: chapterCfg.code, stageCode: stageCfg.code };
    // Read once, so that all branches judge the same state. 'unknown' takes the path of 'buy',
    // where the options for the panel leave hasBuyNum undefined until the info has arrived.
    const { buttonAction } = this;
    if (buttonAction === 'closed') PopMgr.Ins.showReason(`${weekdayText(chapterCfg)}才会做这个梦`);
    else if (buttonAction === 'locked') PopMgr.Ins.showReason(this.cond_tip_lb!.string);
    else if (buttonAction === 'buy' || buttonAction === 'unknown') Ins.openBuyTimeView();
    else if (buttonAction === 'sweep') {
      // One tap sweeps once, however many tries are left.
      const sweepRequest = { ...request, times: 1 };
      DailyFortressProxy.Ins.SweepRequest(sweepRequest, [sweepRequest], this.lockButtonUntilAnswered());
    } else Ins.ChallengeRequest(request, [request], this.lockButtonUntilAnswered());
  }

  /**
   * Called while the arguments of a request are evaluated, so the button is locked before the
   * request goes out. It is the row's own button that gets locked, even when the tap came from the
   * enemy panel.
   */
  private lockButtonUntilAnswered() {
    return GameMgr.Ins.reconnectOnTimeout(this.go_btn!.lock());
  }

  private showEnemies(): void {
    const { creep1, creep2, creep3, creep4, creep5, creep6, fightCapacity, commonReward } = this.data.stageCfg;
    UIMgr.Ins.open(CommonStageInfoView, UILayerType.View, {
      enemies: [creep1, creep2, creep3, creep4, creep5, creep6].map((text) => {
        // A slot whose text parses to nothing becomes null instead of being dropped, so the list
        // keeps six entries and the other enemies keep their places. An enemy parsed as [7, 30]
        // gives code 7 and level 30.
        const enemy: StageEnemy | undefined = Json.parse(text);
        return enemy ? { code: enemy[0], level: enemy[1] } : null;
      }),
      fightCap: fightCapacity,
      rewards: (commonReward?.triples ?? []).map(toRecord),
      // Goes through onButtonTap instead of sending a challenge directly, so a closed or locked
      // nightmare shows its reason from the panel too, and a beaten one is swept.
      challenge: () => this.onButtonTap(),
      moduleId: Module.DailyFortress,
    });
  }
}
