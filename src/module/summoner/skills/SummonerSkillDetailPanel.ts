/*
 * Shows what one point of the destiny path gives, and whether it is lit, next in line or still
 * blocked by earlier points. Updating the view fills in the skill and the attributes from the
 * point's table row. After that, changes to the leader's info or the currencies rerun only
 * showState, because the table data stays the same and just the price and the status can differ.
 */
import { ListView } from '#component/list/ListView';
import { toHeroAttrs } from '#component/widget/HeroAttrItemComponent';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { SummonerDestinyLO } from '#config/tables/summoner';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { ESkillActionType_Battle_Enum as Action } from '#proxy/BattleProto';
import { GrowthButton } from '../../growth/GrowthButton';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { lightNextDestinyPoint } from '../growSummoner';
import { SummonerModule, SummonerModuleEventType } from '../SummonerModule';
import { getSkillFramePath, getSkillIconPath, skillOfPoint } from './destinySkills';

/** Details of a point on the leader's destiny path. If it is the next point, the player can light it here. */
@RefClass
export class SummonerSkillDetailPanel extends BasePanel<{ code?: number } | undefined> {
  override readonly skinName = 'summoner/prefabs/summonerSkillDetailPanel';
  private code = 0;

  private get activeBtn(): GrowthButton {
    return this.component('activeBtn', GrowthButton);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('activeBtn', () => lightNextDestinyPoint(this.activeBtn));
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      this.runOnNextFrame(this.showState),
    );
    watchCurrencies(this, this.showState);
  }

  override updateView(data?: { code?: number }): void {
    // An update without a code keeps the point that was shown last.
    this.code = data?.code ?? this.code;
    const point = SummonerDestinyLO.get(this.code);
    if (!point) return;
    this.showSkill(point);
    const attributes = Json.parse(point.baseAttr) ?? [];
    // Hides the whole section, title included, if the point gives no attributes.
    this.node('attributes').active = attributes.length > 0;
    this.component('attrs', ListView).dataProvider = toHeroAttrs(attributes, '+');
    this.showState();
  }

  private showSkill(point: SummonerDestinyLO): void {
    const skill = skillOfPoint(point);
    // Type of the point's first attribute, or 0 if it has none. A point that teaches no skill
    // borrows its icon and name from this attribute.
    const [type] = Json.parse(point.baseAttr)?.[0] ?? [0];
    this.sprite('skillBg').replace(getSkillFramePath(skill?.id ?? 0));
    this.sprite('skillIcon').replace(skill ? getSkillIconPath(skill.id) : GeneralConfig.getAttrIcon(type));
    this.label('skillName').string = skill?.name ?? `${GeneralConfig.getAttrName(type)}之星`;
    this.label('skillType').string = !skill ? '属性' : skill.action === Action.Action ? '主动技能' : '被动技能';
    this.label('skillDesc').string = skill?.desc ?? '';
    this.node('skillDesc').active = skill !== undefined;
  }

  private showState(): void {
    const pointIndex = SummonerUtils.getDestinyPath().findIndex(({ code }) => code === this.code);
    const litCount = SummonerModule.Ins.info?.destiny ?? 0;
    // The number of lit points is also the index of the next one, as the path is lit in order.
    // With 3 points lit, indexes 0 to 2 count as learnt, index 3 gets the price, and index 4 has
    // to wait.
    const cost = pointIndex === litCount ? SummonerModule.Ins.destinyPrice : undefined;
    const { activeBtn } = this;
    // The button and the status text occupy the same place, so exactly one of them is active.
    activeBtn.node.active = cost !== undefined;
    this.node('state').active = cost === undefined;
    this.label('state').string = pointIndex < litCount ? '已学习' : '先点亮前面的星星';
    if (cost) activeBtn.showPrice(cost, '学习');
  }
}
