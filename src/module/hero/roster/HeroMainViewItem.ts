import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { HeroStarComponent } from '#component/item/HeroStarComponent';
import { TEXT_COLORS } from '#component/kit/basics';
import { PopAttrMgr } from '#core/tip/PopAttrMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { ProgressBar } from '#engine/form/ProgressBar';
import { touchableCenter } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { AnimatedNumbers } from '../../growth/AnimatedNumbers';
import type { GrowthButton } from '../../growth/GrowthButton';
import { getNextSummonerStep, growSummoner } from '../../summoner/growSummoner';
import { SummonerModule } from '../../summoner/SummonerModule';
import { SummonerSkinModule } from '../../summoner/SummonerSkinModule';
import { getNextHeroUpgrade, growHero } from '../growHero';
import { HeroModule } from '../HeroModule';
import { type RosterRow, type RosterRowContent, rowContentOf } from './listRosterRows';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroMainViewItem: HeroMainViewItem;
  }
}

/** Speed factor of a hero's cheer animation, so that it ends before the next tap counts. */
const CHEER_SPEED = 2.2;

/** Row of the leader, of a hero in the formation, or of a free position. */
@RefClass
export class HeroMainViewItem extends BaseItemRenderComponent<RosterRow> {
  some_bg: GameSprite | null = null;
  itemBg: GameSprite | null = null;
  hero_icon: RoleSpine | null = null;
  heroName: Label | null = null;
  heroStart: HeroStarComponent | null = null;
  levelNum: Label | null = null;
  levelBar: ProgressBar | null = null;
  fightNum: Label | null = null;
  /** Shows the damage of one tap in the leader's row. */
  self_lb: Label | null = null;
  /** Node that is shown in the rows of the leader and the heroes. */
  filled: Node | null = null;
  /** Node that is shown in the row of a free position. */
  free: Node | null = null;
  free_text: Label | null = null;
  shadow: Node | null = null;
  /** Node that shows the strength of a hero. */
  fighting: Node | null = null;
  /** Node that shows the damage of one tap, in the leader's row. */
  tapping: Node | null = null;
  upLevelBtn: GrowthButton | null = null;
  upSectionEffect: Node | null = null;
  upLevelRed: Node | null = null;
  upStarRed: Node | null = null;

  private content: RosterRowContent | null = null;
  private readonly numberAnimation = new AnimatedNumbers(([level, power]) => this.showNumbers(level, power));

  override onEnable(): void {
    this.listen(this.upLevelBtn!, BtnEventType.OnTouchTap, this.upgrade);
  }

  override onDestroy(): void {
    this.numberAnimation.stop();
  }

  override dataChanged(): void {
    const previous = this.content;
    const content = rowContentOf(this.data);
    this.content = content;
    this.some_bg!.source = backgroundOf(this.data);
    this.itemBg!.source = `hero/ui/tile_${content?.tileName ?? 'free'}`;
    this.hero_icon!.replace(content?.model ?? '');
    this.filled!.active = this.shadow!.active = content !== null;
    this.free!.active = content === null;
    if (content) {
      this.showPortrait(content);
      this.showGrowth(content, previous);
    } else {
      this.numberAnimation.stop();
      this.free_text!.string = getFreePositionText();
    }
    this.updateBtnState();
    this.updateRed();
  }

  updateBtnState(): void {
    const { heroInfo, isSelf } = this.data;
    const button = this.upLevelBtn!;
    const step = isSelf ? getNextSummonerStep() : heroInfo && getNextHeroUpgrade(heroInfo);
    if (!step) return;
    const { color } = button;
    button.showStep(step, (levels) => `升级${levels}次`, { unaffordableSectionColor: BTN_COLOR.GRAY });
    // At the maximum level, the leader's button keeps its colour.
    if (isSelf && step.kind === 'none') button.color = color;
    this.upSectionEffect!.active = button.color === BTN_COLOR.PURPLE && !step.isBlocked;
  }

  updateRed(): void {
    const { heroInfo, isSelf } = this.data;
    const [leader, skins, heroes] = [SummonerModule.Ins, SummonerSkinModule.Ins, HeroModule.Ins];
    this.upLevelRed!.active = isSelf
      ? leader.checkCanUpLevelOrUpSection()
      : heroes.isHeroCanUpLevelOrUpSection(heroInfo);
    this.upStarRed!.active = isSelf
      ? leader.checkDestinyActive() || skins.skinCanActRedPoint()
      : heroInfo !== undefined && heroes.isHeroCanGrow(heroInfo);
  }

  private showPortrait({ name, nameColor, stars }: RosterRowContent): void {
    const { isSelf } = this.data;
    this.heroName!.string = name;
    this.heroName!.color = nameColor;
    this.heroStart!.data = { starLevel: stars, gap: GeneralConfig.getHeroStarGapForBaseItem(stars) };
    this.levelNum!.color = isSelf ? TEXT_COLORS.light : TEXT_COLORS.text;
    this.levelNum!.outlineWidth = isSelf ? 3 : 0;
    this.fighting!.active = !isSelf;
    this.tapping!.active = isSelf;
  }

  private showGrowth(
    { id, level, power, levelRange, attributes }: RosterRowContent,
    previous: RosterRowContent | null,
  ): void {
    if (previous?.id !== id) this.numberAnimation.set([level, power]);
    else if (level !== previous.level || power !== previous.power || levelRange[1] !== previous.levelRange[1])
      this.numberAnimation.animateTo([level, power]);
    if (previous?.id !== id || level <= previous.level) return;
    this.hero_icon!.playOnceAction(ROLE_ACTION.QZ, null, true, CHEER_SPEED);
    // Doesn't show the gained attributes if a window covers the row, because the window shows them.
    if (!touchableCenter(this.node)) return;
    // Shows the changes above the level and in the left half, because the right half contains the buttons and, above the
    // first row, the change of the player's strength.
    const { x, width } = this.node.worldRect();
    const area = { ...this.heroName!.node.worldRect(), x, width: width / 2 };
    PopAttrMgr.Ins.show(previous.attributes, attributes, area, 1);
  }

  private showNumbers(level: number, power: number): void {
    const [from, to] = this.content!.levelRange;
    this.levelNum!.string = `Lv.${Math.round(level)}`;
    this.levelBar!.progress = (level - from) / (to - from);
    const strength = NumberFormatUtils.formatNumStyle1(power);
    if (this.data.isSelf) this.self_lb!.string = `点击伤害：${strength}`;
    else this.fightNum!.string = strength;
  }

  private upgrade(): void {
    const { heroInfo, isSelf } = this.data;
    if (isSelf) growSummoner(this.upLevelBtn!);
    else if (heroInfo) growHero(heroInfo, this.upLevelBtn!);
  }
}

const backgroundOf = ({ isSelf, showBg, lock }: RosterRow): string => {
  if (isSelf) return 'hero/ui/row_leader';
  if (lock) return ResPathUtils.getCommonTexturePath('panel/card_read');
  return showBg ? 'hero/ui/row_tinted' : ResPathUtils.getCommonTexturePath('panel/card');
};

const getFreePositionText = (): string =>
  HeroModule.Ins.heroList.some(({ pos }) => !pos) ? '有狗将闲着，派它上阵吧' : '再来一只，打架不愁';
