import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { View } from '#extension/view/View';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C } from '#proxy/GameDefProto';
import type { PublicPlayerDetailInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { nameColor } from '../../common/nameColor';
import type { HeroAttr } from '../../common/widget/HeroAttrItemComponent';
import type { SkillItem } from '../../common/widget/SkillItemComponent';
import { HeroDataLoader } from '../../entity/loader/HeroDataLoader';
import { PlayerModule } from '../PlayerModule';
import { PlayerModuleEventType } from '../PlayerModuleEventType';
import '../../common/widget/HeroAttrItemComponent';
import '../../common/widget/SkillItemComponent';

/** Which hero: that at a place of a player's team, or one at hand. */
interface ShownHero {
  playerId?: number;
  moduleId?: number;
  pos?: number;
  hero?: Hero_GameDef_S2C;
}

/** The pages of a hero that others may see. Each is a tab as soon as somebody has built it. */
const pages = [
  { text: '培养', view: 'HeroUpLevelSubView' },
  { text: '装备', view: 'HeroEquipSubView' },
  { text: '符文', view: 'HeroRuneSubView' },
];
const attributes = [1, 2, 3, 4];
const skillColumns = ['actSkill', 'posSkill1', 'posSkill2', 'posSkill3'] as const;
/** So old may be what is shown, in seconds. */
const freshness = 60;

/** Another player's hero. */
@RefClass
export class CommonHeroInfoDetailView extends BasePanel<ShownHero> {
  override skinName = 'resources/prefabs/view/common/commonHeroInfoDetailView';
  private data: ShownHero = {};

  override initRunData(data: ShownHero): void {
    this.data = data;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onDetails);
  }

  override updateView({ playerId, moduleId = 0, hero }: ShownHero): void {
    // Nobody sees another hero while the answer is on its way.
    this.getElm('shown')!.active = hero !== undefined;
    if (hero) this.showHero(hero);
    if (playerId) PlayerModule.Ins.getPublicPlayerDetailData(playerId, moduleId, freshness, playerId, moduleId);
  }

  private onDetails(_event: PlayerModuleEventType, args: [PublicPlayerDetailInfo_PlayerInfo_S2C, ...unknown[]]): void {
    const [{ heroList }, playerId, moduleId] = args;
    if (playerId !== this.data.playerId || moduleId !== (this.data.moduleId ?? 0)) return;
    const hero = heroList?.find(({ pos }) => pos === this.data.pos);
    if (hero) this.showHero(hero);
    else if (!this.data.hero) this.tellGone();
  }

  private tellGone(): void {
    PopMgr.Ins.show('这名狗将已经离队');
    this.close();
  }

  private showHero(hero: Hero_GameDef_S2C): void {
    const { code = 0, dermaCode = 0, fightCap = 0, starLevel = 0, pos } = hero;
    const loader = new HeroDataLoader();
    loader.init({ type: Entity.EEntityTypeHero, code, originData: hero });
    // A newer client may have heroes that this one doesn't know.
    if (!loader.isKnown) return;
    this.getElm('shown')!.active = true;
    loader.showAvatar = dermaCode;
    this.part('heroDynamicModel', RoleSpine).source = ResPathUtils.getCharacterPath(loader.model);
    this.label('heroFight').string = NumberFormatUtils.formatNumStyle1(fightCap);
    this.getElm('onFormationGroup')!.active = Boolean(pos);
    this.sprite('heroQualityItem').source = ResPathUtils.getCommonTexturePath(`grade/${loader.config.quality}`);
    this.part('heroStarBig', HeroStarComponent).setData(starLevel);
    this.label('heroName').string = loader.name;
    this.label('heroName').color = nameColor(loader.color);
    const [voice] = loader.avatarConfig.talks ?? [];
    if (voice) AudioMgr.Ins.playVoice(voice);
    this.showDetails(hero, loader);
    this.showPages(hero);
  }

  private showDetails({ level, attr }: Hero_GameDef_S2C, { config }: HeroDataLoader): void {
    this.label('lb_level').string = `Lv.${level ?? 1}`;
    this.part('heroAttrs', ListView).dataProvider = attributes.map(
      (type): HeroAttr => ({
        type,
        value: attr?.getValue(type) ?? 0,
      }),
    );
    this.part('heroSkills', ListView).dataProvider = skillColumns.map(
      (column): SkillItem => ({ code: config[column] }),
    );
  }

  /** With pages, the short form has served. */
  private showPages({ uuid }: Hero_GameDef_S2C): void {
    const built = pages.flatMap(({ text, view }, index) => {
      const type = ClassUtils.getClass<View>(view);
      return type ? [{ index, text, type }] : [];
    });
    const bar = this.part('tabbar', TabBarComponent);
    this.getElm('details')!.active = built.length === 0;
    bar.onItemSelectCallback = (index) => {
      const page = built.find((each) => each.index === index);
      if (page) this.part('subViewContent', ViewStackComponent).open(page.type, { myHeroUuid: uuid });
    };
    bar.setData(built);
    if (built.length) bar.setIndex(built[0].index);
  }
}
