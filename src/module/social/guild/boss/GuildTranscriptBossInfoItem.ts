import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { getGuildBossHero } from '#config/guild/boss';
import type { GuildTranscriptLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UIUtils } from '#extension/effect/UIUtils';
import { heroLoaderOf, heroModelPathOf } from '../../../common/hero/heroDisplay';
import { GuildModule } from '../GuildModule';
import './Blinking';
import { openBossRanking } from './guildBossRankings';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildTranscriptBossInfoItem: GuildTranscriptBossInfoItem;
  }
}

export interface GuildTranscriptBossInfoItemVo {
  readonly cfg: GuildTranscriptLO;
}

/** How far the current boss leans out of its cell, in pixels. */
const CURRENT_BOSS_OFFSET = 14;
/** Height of the eyes, as a fraction of the height at which the skeleton's bone `top` is. */
const EYE_HEIGHT_RATIO = 0.36;

/** A guild boss in the list: beaten, current, or still hidden in the dark. */
@RefClass
export class GuildTranscriptBossInfoItem extends ListItemRenderComponent<GuildTranscriptBossInfoItemVo> {
  root_bg_img() {
    return { source: `guild/ui/sl_img_juesekuang${this.indexFromCurrent < 0 ? 1 : 2}` };
  }

  level_lb() {
    return { string: String(this.data.cfg.id) };
  }

  boss_name_lb() {
    const hero = getGuildBossHero(this.data.cfg);
    if (this.indexFromCurrent > 0) return { string: '? ? ? ? ? ?' };
    return { string: hero ? heroLoaderOf({ code: hero.code }).name : '' };
  }

  death_img() {
    return { active: this.indexFromCurrent < 0 };
  }

  broom() {
    return { active: this.indexFromCurrent < 0 };
  }

  /** Eyes of a hidden boss. The pairs blink one after the other. */
  eyes() {
    return { active: this.indexFromCurrent > 0, turn: this.indexFromCurrent };
  }

  rank_btn() {
    return { active: this.indexFromCurrent <= 0 };
  }

  openRanking(): void {
    openBossRanking(this.data.cfg.id);
  }

  /**
   * Updates the boss's model. Only the current boss moves and has colours. All other bosses are black and stand still.
   */
  override onUpdateComponentDone(): void {
    const model = this.node.find('model')!.getComponent(RoleSpine)!;
    const hero = getGuildBossHero(this.data.cfg);
    model.setLoadCompletedHandle(() => this.placeEyes(model));
    model.replace(hero ? heroModelPathOf({ code: hero.code }) : '');
    model.node.x = this.indexFromCurrent === 0 ? CURRENT_BOSS_OFFSET : 0;
    model.timeScale = this.indexFromCurrent === 0 ? 1 : 0;
    UIUtils.setBlack(model.node, this.indexFromCurrent !== 0);
  }

  /** Puts the blinking eyes at the height of the boss's head. */
  private placeEyes(model: RoleSpine): void {
    const { y, scaleY } = model.node;
    this.node.find('eyes')!.y = y + (model.findBone('top')?.y ?? 0) * EYE_HEIGHT_RATIO * scaleY;
  }

  /** Index relative to the current boss: 0 for the current one, negative for beaten ones. */
  private get indexFromCurrent(): number {
    return this.data.cfg.id - (GuildModule.Ins.guildTranscriptInfo?.killedId ?? 0) - 1;
  }
}
