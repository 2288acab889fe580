import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import type { Node } from '#engine/scene/Node';
import { GameSprite } from '#extension/component/GameSprite';
import type { ButtonGroup } from '../../common/HomeButton';
import { Drawer } from './Drawer';
import { HANDUP_BTN_GROUP_CONFIG } from './HangUpToolsBtnConfig';
import { MainBtnConfig } from './MainBtnConfig';
import { MainToolsButton } from './MainToolsButton';

const groups = Object.keys(HANDUP_BTN_GROUP_CONFIG) as ButtonGroup[];

/** What the fold buttons cover, by their names; each has a red dot of its own for what is folded away. */
const FOLDS = {
  btn_right_bottom: { groups: ['RIGHT', 'RIGHT2'], body: 'sl_right', mark: 'btn_right_bottom_red' },
  btn_left_top: { groups: ['LEFT_TOP'], body: 'sl_left', mark: 'btn_left_top_red' },
  btn_left_bottom: { groups: ['LEFT'], body: 'LEFT', mark: 'btn_left_bottom_red' },
} as const satisfies Record<string, { groups: readonly ButtonGroup[]; body: string; mark: string }>;

type FoldName = keyof typeof FOLDS;

/** What the tabs at the edges stand for while a boss fights. */
const TABS: Readonly<Record<string, readonly ButtonGroup[]>> = {
  gp_leftNotice: ['LEFT_TOP', 'LEFT', 'LEFT_FIX'],
  gp_rightNotice: FOLDS.btn_right_bottom.groups,
};

/** The hub buttons of the home screen, in their groups. */
export class HubButtons {
  private readonly buttons = new Map<string, MainToolsButton>();
  private readonly drawers = new Map<FoldName, Drawer>();

  /** `node` finds the parts of the layout. */
  constructor(private readonly node: (name: string) => Node) {
    for (const name of Object.keys(FOLDS) as FoldName[]) {
      const { body, mark, groups } = FOLDS[name];
      this.drawers.set(name, new Drawer({ body: node(body), handle: node(name), mark: node(mark) }));
      this.followNotices(mark, groups);
    }
    for (const mark in TABS) this.followNotices(mark, TABS[mark]);
  }

  updateButtons(): void {
    for (const group of groups) this.place(group);
    const first = this.node('gp_right_first_one');
    first.active = first.children.length > 0;
    for (const name of this.drawers.keys()) this.updateDrawer(name);
    this.node('LEFT_BOTTOM_BG').active = this.node('LEFT_BOTTOM').children.length > 0;
  }

  fold(name: FoldName): void {
    this.drawers.get(name)!.toggle();
    this.updateDrawer(name);
  }

  /** For pointers that lead the player to a button: nothing while it isn't shown. */
  getEntryIcon(id: string): Node | undefined {
    return this.buttons.get(id)?.root;
  }

  clear(): void {
    for (const button of this.buttons.values()) button.destroy();
    this.buttons.clear();
  }

  private place(group: ButtonGroup): void {
    let count = 0;
    for (const id of MainBtnConfig.idsOf(group)) {
      if (MainBtnConfig.isShown(id)) this.show(id, group, count++);
      else this.remove(id);
    }
  }

  private show(id: string, group: ButtonGroup, index: number): void {
    const button = this.buttons.get(id) ?? new MainToolsButton();
    this.buttons.set(id, button);
    button.root.name = id;
    button.isOnSheet = group === 'LEFT_BOTTOM';
    button.data = MainBtnConfig.BTN_CONFIG[id];
    const { root, rootHeight } = button;
    // The first one on the right stays when the others are folded away.
    const isFirst = group === 'RIGHT' && index === 0;
    const holder = this.node(isFirst ? 'gp_right_first_one' : group);
    if (root.parent !== holder) holder.addChild(root);
    if (isFirst) {
      holder.height = rootHeight;
      // It may have stood among the others.
      root.setPosition(0, 0);
      return;
    }
    // The left ones are named from the lowest to the topmost.
    if (group === 'LEFT') root.siblingIndex = 0;
    else root.siblingIndex = group === 'RIGHT' ? index - 1 : index;
  }

  private remove(id: string): void {
    this.buttons.get(id)?.destroy();
    this.buttons.delete(id);
  }

  private updateDrawer(name: FoldName): void {
    const columns = FOLDS[name].groups.map((group) => this.node(group).children);
    const heights = columns.map((buttons) => buttons.reduce((sum, button) => sum + button.height, 0));
    const first = this.node('gp_right_first_one');
    const taken = name === 'btn_right_bottom' && first.active ? first.height : 0;
    this.drawers.get(name)!.update(Math.max(...heights), columns.flat().length, taken);
  }

  private followNotices(mark: string, groups: readonly ButtonGroup[]): void {
    const ids = groups.flatMap((group) => MainBtnConfig.idsOf(group));
    const notices = ids.flatMap((id) => MainBtnConfig.BTN_CONFIG[id].noticeType ?? []);
    const all = mark === 'btn_left_bottom_red' ? NoticeType.HangupLeftBottomBtn : NoticeType.getId(`Hangup.${mark}`);
    NoticeMgr.Ins.setChildType(all, notices);
    NoticeMgr.Ins.addNoticeListenerFromCustom(all, this.node(mark).find('dot')!.getComponent(GameSprite)!);
  }
}
