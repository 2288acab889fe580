import { ListView } from '#component/list/ListView';
import type { FlagPictures } from '#component/widget/GuildFlag';
import { type FlagPart, getFlagPartPicture } from '#config/guild/flags';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import { PAGE_CHANGED_EVENT, PageView } from '#engine/scroll/PageView';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModule } from '../GuildModule';
import { FlagPreview } from './FlagPreview';

const PAGERS = ['bgPageView', 'avatarPageView'] as const;

/** Panel in which the player composes the guild's flag by turning pages. */
@RefClass
export class FlagPagesPanel extends GuildBasePanel {
  /** Flag parts that each pager shows, one per page. The lists are in the order of `PAGERS`. */
  private partsByPager: readonly (readonly FlagPart[])[] = [[], []];

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    for (const pager of PAGERS) this.listen(this.component(pager, PageView).node, PAGE_CHANGED_EVENT, this.showFlag);
  }

  /** Picture names of the selected flag background and emblem. */
  protected get flag(): Required<FlagPictures> {
    const [icon = '', avatar = ''] = this.partsByPager.map((parts, i) => {
      const selectedPart = parts[this.component(PAGERS[i], PageView).currentPage] ?? parts[0];
      return selectedPart && getFlagPartPicture(selectedPart);
    });
    return { icon, avatar };
  }

  /** Fills the pages with all flag parts that the player has unlocked, and with the parts of the given flag. */
  protected fillPagers({ icon, avatar }: FlagPictures): void {
    const isSelectable = (row: FlagPart) =>
      GuildModule.Ins.checkGuildAvatarUnlock(row).isUnlock || [icon, avatar].includes(getFlagPartPicture(row));
    this.partsByPager = [[...GuildIconLO.store.getValues()], [...GuildAvatarLO.store.getValues()]].map((rows) =>
      rows.filter(isSelectable),
    );
    PAGERS.forEach((pager, i) => {
      this.component(`${pager}_pages`, ListView).dataProvider = [...this.partsByPager[i]];
    });
    this.runAfterLayout(() => {
      [icon, avatar].forEach((name, i) => {
        const page = this.partsByPager[i].findIndex((row) => getFlagPartPicture(row) === name);
        this.component(PAGERS[i], PageView).scrollToPage(Math.max(0, page), 0);
      });
      this.showFlag();
    });
  }

  private showFlag(): void {
    this.component('sewing_room', FlagPreview).show(this.flag);
  }
}
