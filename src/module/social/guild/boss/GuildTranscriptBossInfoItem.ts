import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { guildBossHero } from '#config/guild/boss';
import type { GuildTranscriptLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UIUtils } from '#extension/effect/UIUtils';
import { loaderOf, modelOf } from '../../../common/hero/heroLook';
import { GuildModule } from '../GuildModule';
import { openBossRanking } from './guildBossRankings';

declare module '#engine/layout/Parts' {
  interface Parts {
    GuildTranscriptBossInfoItem: GuildTranscriptBossInfoItem;
  }
}

export interface GuildTranscriptBossInfoItemVo {
  readonly cfg: GuildTranscriptLO;
}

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
    model.source = hero ? modelOf({ code: hero.code }) : '';
    model.timeScale = this.ahead === 0 ? 1 : 0;
    UIUtils.setBlack(model.node, this.ahead !== 0);
  }

  /** So many come before him. */
  private get ahead(): number {
    return this.data.cfg.id - (GuildModule.Ins.guildTranscriptInfo?.killedId ?? 0) - 1;
  }
}
