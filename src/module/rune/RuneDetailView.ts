import { ListView } from '#component/list/ListView';
import { suitProgressOf } from '#config/growth/gear/runes';
import type { EntityRecord } from '#config/schema/entities';
import { RuneLO } from '#config/tables/magical';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BasePanel } from '#core/view/BasePanel';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { heroNameOf } from '../common/hero/heroDisplay';
import { RuneModule, RuneModuleEventType } from '../gear/RuneModule';
import { HeroModule } from '../hero/HeroModule';
import { RuneSkillStarComp } from './RuneSkillStarComp';
import { attrsOfRune } from './runeAttrs';
import { getSuitSkill } from './showSuit';

/** Details of a rune: its attributes, and the skill of its suit. */
@RefClass
export class RuneDetailView extends BasePanel<{ readonly data: EntityRecord }> {
  override readonly skinName = 'rune/prefabs/runeDetailView';
  private entity: EntityRecord = { type: 0, code: 0 };

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('resolveBtn', () => JumpMgr.Ins.jumpTo('RuneReSolveView', { uuid: this.entity.uuid }));
    this.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, () => this.runOnNextFrame(this.showRune));
  }

  override updateView({ data }: { readonly data: EntityRecord }): void {
    this.entity = data;
    this.showRune();
  }

  private showRune(): void {
    const { code, uuid } = this.entity;
    const row = RuneLO.get(code);
    const rune = RuneModule.Ins.getRuneByUuid(uuid);
    // Closes the details when the rune has been taken apart.
    if (!row || (uuid && !rune)) {
      this.close();
      return;
    }
    this.sprite('runeIcon').replace(ResPathUtils.getShuzhiPath(row.icon));
    this.label('runeLevel').string = HERO_RUNE_LEVEL[row.level] ?? '';
    this.label('runeName').string = row.name;
    this.label('runeOwner').string = getWearerOrCountText(rune);
    this.component('runeAttrs', ListView).dataProvider = attrsOfRune(row);
    this.showSuit(row, rune);
    this.node('resolveBtn').active = rune !== undefined && RuneModule.Ins.isUnused(rune);
  }

  /**
   * Shows the progress of the rune's suit. Counts the runes of the same hero, or all free ones if no hero wears the
   * rune.
   */
  private showSuit({ type, level }: RuneLO, rune: Rune | undefined): void {
    const { Ins: runes } = RuneModule;
    const countedRunes = rune?.heroUuid
      ? runes.getHeroRunes(rune.heroUuid)
      : runes.runeList.filter((each) => !each.heroUuid);
    const codes = countedRunes.flatMap(({ code = 0, num = 1 }) => Array<number>(Math.min(num, 4)).fill(code));
    const progress = suitProgressOf(codes, type).find(({ suit }) => suit.level === level);
    const skill = getSuitSkill(progress?.suit);
    this.node('suitGroup').active = skill !== undefined;
    if (!progress || !skill) return;
    this.label('suitName').string = `${skill.name}（${progress.num}/${progress.requiredNum}）`;
    this.label('suitDesc').string = skill.desc;
    this.component('suitStars', RuneSkillStarComp).data = level;
  }
}

function getWearerOrCountText(rune: Rune | undefined): string {
  const wearer = HeroModule.Ins.getHero(rune?.heroUuid);
  if (wearer) return `${heroNameOf(wearer)}戴着`;
  return rune ? `数量：${rune.num ?? 1}` : '';
}
