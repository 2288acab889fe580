import { BaseItem } from '#component/item/BaseItem';
import { TabBarItemComponent } from '#component/tab/TabBarItemComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { type Class, ClassUtils } from '#engine/base/ClassUtils';
import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import type { View } from '#extension/view/View';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { BagItem } from '../bag/BagItem';
import { BattleEntityModel } from '../battle/models/BattleEntityModel';
import { BattleTorchModel } from '../battle/models/BattleTorchModel';
import { CommonEntranceComponent } from '../entrance/CommonEntranceComponent';
import { HeroFormationViewHeroItemComponent } from '../formation/editor/HeroFormationViewHeroItemComponent';
import { HeroModule } from '../hero/HeroModule';
import { HeroBagViewItem } from '../hero/roster/HeroBagViewItem';
import { HeroMainViewItem } from '../hero/roster/HeroMainViewItem';
import { byStrength } from '../hero/roster/heroSorting';
import { canLevelUpHero } from './canLevelUpHero';
import type { GuideFinders } from './GuideEvaluator';
import { findReplaceableHero, hasIdleHero } from './hasIdleHero';

/** Part of the crystal tower's view that the guide uses. */
export interface CrystalView extends View {
  isPlayingAnimation(): boolean;
  getItemByCfgCode(code: number): { readonly node: Node } | undefined;
}

/** Returns an open view by its class name. The build may not contain the class. */
export function findView<V extends View>(name: string): V | null {
  const type = ClassUtils.getClass<V>(name);
  return type ? UIMgr.Ins.getView(type) : null;
}

/** Returns the visible rows of a page that lists heroes. */
const rowsOf = <C extends Component>(view: string, type: Class<C>): C[] =>
  findView(view)?.getElm('content')?.getComponentsInChildren(type) ?? [];

/** Finds a visible descendant by its name. Views may have hidden nodes of the same name. */
function findShown(node: Node | null | undefined, name: string): Node | null {
  for (const child of node?.children ?? []) {
    const found = child.active ? (child.name === name ? child : findShown(child, name)) : null;
    if (found) return found;
  }
  return null;
}

/** Returns the tab that leads to another page of a view, unless that page is already open. */
function findTab(view: string, index: string): Node | undefined {
  const tabs = findView(view)?.root?.getComponentsInChildren(TabBarItemComponent);
  return tabs?.find(({ data }) => data?.index === Number(index) && !data.isSelected)?.node;
}

const listHeroRows = (): HeroMainViewItem[] => rowsOf('HeroMainView', HeroMainViewItem);
const findLeaderRow = () => listHeroRows().find(({ data }) => data?.isSelf);

/** Number of levels that a hero gets before it is the next hero's turn. */
const LEVELS_PER_TURN = 3;

/**
 * Returns the row of the hero who should get the next level. The heroes take turns, and each turn lasts
 * `LEVELS_PER_TURN` levels.
 */
function findNextLevelUpRow(): HeroMainViewItem | undefined {
  const completedTurnsOf = ({ data }: HeroMainViewItem) => Math.floor((data?.heroInfo?.level ?? 1) / LEVELS_PER_TURN);
  return listHeroRows()
    .filter(({ data }) => canLevelUpHero(data?.heroInfo))
    .sort((a, b) => completedTurnsOf(a) - completedTurnsOf(b))[0];
}

export const guideFinders: GuideFinders = {
  /**
   * Finds a node of a view. The last of `names` is the name of the node; the names before it belong to its ancestors,
   * the outermost first.
   */
  node: (view, ...names) => names.reduce<Node | null | undefined>(findShown, findView(view)?.root),

  tab: findTab,
  /** Button of the menu that leads to another main screen. */
  menu: (moduleId) => findTab('MainView', moduleId),

  /** Card of a challenge mode. */
  mode: (moduleId) =>
    findView('CommonEntranceView')
      ?.root?.getComponentsInChildren(CommonEntranceComponent)
      .find(({ data }) => data?.moduleId === Number(moduleId))?.node,

  foe: () =>
    findView('HangUpView')
      ?.root?.getComponentsInChildren(BattleEntityModel)
      .find((model) => {
        const enemy = model.getData();
        return enemy?.visible && !enemy.isDead && BattleUtils.GetCampByID(enemy.entityId) === Side.EBattleSideDefence;
      })?.node,

  torch: () => findView('HangUpView')?.root?.getComponentInChildren(BattleTorchModel)?.btn?.node,

  leader: () => findLeaderRow()?.itemBg?.node,
  /** First hero of the team. */
  hero: () => listHeroRows().find(({ data }) => data?.heroInfo)?.itemBg?.node,
  summonerButton: () => findLeaderRow()?.upLevelBtn?.node,
  heroButton: () => findNextLevelUpRow()?.upLevelBtn?.node,

  /** Strongest hero who could join the team. */
  freeHero: () =>
    rowsOf('HeroFormationView', HeroFormationViewHeroItemComponent)
      .filter(({ data }) => data?.isOnTeam === false)
      .sort((a, b) => byStrength(a.data.hero, b.data.hero))[0]?.node,

  /** Position of the hero who should be replaced by a better one; null if the team has a free position. */
  leaver: () =>
    HeroModule.Ins.uuidListOnPos.includes('')
      ? null
      : findView('HeroFormationView')?.getElm(`pos${findReplaceableHero()?.pos}`),

  /**
   * First hero in the list of replacements, or the button that confirms the choice once the player has chosen a hero.
   */
  heir: () => {
    const panel = findView('HeroChangePutDownConfirmPanel');
    const isChosen = Boolean(panel?.component('targetHeroItem', BaseItem).loader);
    return isChosen ? panel?.getElm('okBtn') : panel?.root?.getComponentInChildren(HeroBagViewItem)?.node;
  },

  /** Button that closes the formation; null while another hero can still join the team. */
  teamDone: () => (hasIdleHero() ? null : findView('HeroFormationView')?.getElm('closeBtn')),

  /** Cell of the item with this code in the bag, or the button that uses the item once the player has chosen it. */
  gift: (code) => {
    const bag = findView('BagView');
    const cell = bag?.root?.getComponentsInChildren(BagItem).find(({ loader }) => loader?.code === Number(code));
    return cell?.chooseSpine?.active ? bag?.getElm('btn_use') : cell?.node;
  },

  crystal: (code) => findView<CrystalView>('CrystalTowerMainView')?.getItemByCfgCode(Number.parseInt(code, 10))?.node,
};
