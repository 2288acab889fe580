import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { guildBossHero } from '#config/guild/boss';
import type { GuildTranscriptLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UIUtils } from '#extension/effect/UIUtils';
import { loaderOf, modelOf } from '../../../common/hero/heroLook';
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

/** So far the one whose turn it is leans out of his field. */
const LEANING = 14;
/** At this share of the way to the bone "top". */
const EYES = 0.36;

/** A boss of the guild: beaten, fought now, or still in the dark. */
@RefClass
export class GuildTranscriptBossInfoItem extends ListItemRenderComponent<GuildTranscriptBossInfoItemVo> {
  root_bg_img() {
    return { source: `guild/ui/sl_img_juesekuang${this.ahead < 0 ? 1 : 2}` };
  }

  level_lb() {
    return { string: String(this.data.cfg.id) };
  }

  boss_name_lb() {
    const hero = guildBossHero(this.data.cfg);
    if (this.ahead > 0) return { string: '? ? ? ? ? ?' };
    return { string: hero ? loaderOf({ code: hero.code }).name : '' };
  }

  death_img() {
    return { active: this.ahead < 0 };
  }

  broom() {
    return { active: this.ahead < 0 };
  }

  /** They blink one pair after the other. */
  eyes() {
    return { active: this.ahead > 0, turn: this.ahead };
  }

  rank_btn() {
    return { active: this.ahead <= 0 };
  }

  openRanking(): void {
    openBossRanking(this.data.cfg.id);
  }

  /** Only the one whose turn it is moves and has colours. */
  override onUpdateComponentDone(): void {
    const model = this.node.find('model')!.getComponent(RoleSpine)!;
    const hero = guildBossHero(this.data.cfg);
    model.setLoadCompletedHandle(() => this.openEyes(model));
    model.replace(hero ? modelOf({ code: hero.code }) : '');
    // He is curious.
    model.node.x = this.ahead === 0 ? LEANING : 0;
    model.timeScale = this.ahead === 0 ? 1 : 0;
    UIUtils.setBlack(model.node, this.ahead !== 0);
  }

  /** Heads are where the figure ends, however high that is. */
  private openEyes(model: RoleSpine): void {
    const { y, scaleY } = model.node;
    this.node.find('eyes')!.y = y + (model.findBone('top')?.y ?? 0) * EYES * scaleY;
  }

  /** So many come before him. */
  private get ahead(): number {
    return this.data.cfg.id - (GuildModule.Ins.guildTranscriptInfo?.killedId ?? 0) - 1;
  }
}
