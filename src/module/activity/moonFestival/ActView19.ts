import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { REWARD_STATUS } from '#define/Reward';
import { MINUTE } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { getBestTool, MoonTreeOperation } from '#rules/activities/moonTree';
import { CommonTipsDialog } from '../../common/dialog/CommonTipsDialog';
import { helpHandler } from '../../common/help/helpHandler';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import type { ActivityAnswer, ActivityRequest } from '../common/ActivityModuleEventType';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import { countHarvestableCakes } from './ActConfigMoon';
import './ActView19Component';
import type { ToolRow } from './ActView19Component';
import { MoonTreeScene } from './MoonTreeScene';

/** The tree on the moon. Each hit of the woodcutter's axe harvests the ripe moon cakes. */
@RefClass
export class ActView19 extends ActivityBasePanel<Code.CutDownTrees> {
  override readonly skinName = 'activity/prefabs/views/ActView19';
  override code = Code.CutDownTrees as const;
  override isOpaque = true;

  private readonly _onBtnHelpTap = helpHandler({ moduleId: getActivityModuleId(this.code) });

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', this._onBtnHelpTap);
    const scene = this.component('grove', MoonTreeScene);
    scene.onHit = () => this.harvest();
    this.addCleanup(() => {
      scene.onHit = null;
    });
  }

  override updateView(): void {
    const { info, data } = this;
    if (!info?.config || !data) return;
    const activeTool = getBestTool(info.config, data);
    this.component('list', ScrollerListComponent).dataProvider = info.config.map(
      ({ id, tip, max, cost, ...details }): ToolRow => ({
        id,
        tip,
        max,
        key: data.paid,
        status: data.tools.includes(id) ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.UNAVAILABLE,
        ext: { ...details, cost: cost && data.costs[id], isBest: id === activeTool.id },
        btnFunc: (row) => this.unlockTool(row),
      }),
    );
    this.component('lb_efficiency', RichText).string =
      `每<color=#fff2a6>${activeTool.cd / MINUTE}分钟</color>产出一次，最多攒8小时`;
    this.decorateTimer(this.label('lb_time'));
  }

  /** Shows the harvest in short messages instead of the reward view, because the next hit follows soon. */
  override commonOperationHandle(_type: unknown, [[request], answer]: [[ActivityRequest], ActivityAnswer]): void {
    if (JSON.parse(request.jsonArgs ?? '{}').operType !== MoonTreeOperation.Harvest) return;
    const cakes = Array.from(answer.clientReward?.items ?? []).flatMap(({ code = 0, num = 0 }) => {
      const cake = EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeItem, code);
      return cake ? { icon: cake.icon, name: cake.name, num: Number(num) } : [];
    });
    const icons = cakes.flatMap(({ icon, num }) => Array.from({ length: num }, () => icon));
    this.playRewardAnimation(answer, this.component('grove', MoonTreeScene).dropCakes(icons), () => {
      for (const { icon, name, num } of cakes) PopMgr.Ins.showReward(icon, `${name} ×${num}`);
    });
  }

  private harvest(): void {
    if (!this.isBusy && countHarvestableCakes() > 0) this.operate({ operType: MoonTreeOperation.Harvest });
  }

  /** Buys a tool, or opens the recharge view if the tool is unlocked by payments. */
  private unlockTool({ id, tip, status, max, ext: { cost } }: ToolRow): void {
    if (status === REWARD_STATUS.AVAILABLE) return;
    if (!cost) {
      if (JumpMgr.Ins.hasTarget(Module.Recharge)) JumpMgr.Ins.jumpIfUnlocked(Module.Recharge);
      else PopMgr.Ins.showReason(`活动期间累计充值${max}元即可激活`);
      return;
    }
    if (!EntityDataLoader.Ins.checkEnough([cost], true)) return;
    UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, {
      cost: [cost],
      costTips: `，换上${tip}吗？`,
      clickCB: ({ type }) => type === 1 && this.operate({ operType: MoonTreeOperation.BuyTool, id }),
    });
  }
}
