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
import { byStrength } from '../hero/roster/orders';
import { canHeroRise } from './canHeroRise';
import type { GuideFinders } from './GuideTerms';
import { findLeaver, heroWaits } from './heroWaits';

/** What the guide asks of the crystal tower, once there is one. */
export interface CrystalView extends View {
  isPlayingAnimation(): boolean;
  getItemByCfgCode(code: number): { readonly node: Node } | undefined;
}

/** An open view by the name of its class; nobody may have built it yet. */
export function findView<V extends View>(name: string): V | null {
  const type = ClassUtils.getClass<V>(name);
  return type ? UIMgr.Ins.getView(type) : null;
}

/** What shows of the heroes on a page of them. */
const rowsOf = <C extends Component>(view: string, type: Class<C>): C[] =>
  findView(view)?.getElm('content')?.getComponentsInChildren(type) ?? [];

/** Views may have others of that name that are hidden. */
function findShown(node: Node | null | undefined, name: string): Node | null {
  for (const child of node?.children ?? []) {
    const found = child.active ? (child.name === name ? child : findShown(child, name)) : null;
    if (found) return found;
  }
  return null;
}

/** The way to another page of a view. */
function findTab(view: string, index: string): Node | undefined {
  const tabs = findView(view)?.root?.getComponentsInChildren(TabBarItemComponent);
  return tabs?.find(({ data }) => data?.index === Number(index) && !data.isSelected)?.node;
}

const heroRows = (): HeroMainViewItem[] => rowsOf('HeroMainView', HeroMainViewItem);
const leaderRow = () => heroRows().find(({ data }) => data?.isSelf);

/** So many levels does one get before the next one's turn comes. */
const BITE = 3;

/** Whoever has had least to eat, from the top. It stays the same however much food comes in. */
function hungryRow(): HeroMainViewItem | undefined {
  const helpings = ({ data }: HeroMainViewItem) => Math.floor((data?.heroInfo?.level ?? 1) / BITE);
  return heroRows()
    .filter(({ data }) => canHeroRise(data?.heroInfo))
    .sort((a, b) => helpings(a) - helpings(b))[0];
}

export const guideFinders: GuideFinders = {
  /** Within a view, by the names that lead to it. */
  node: (view, ...names) => names.reduce<Node | null | undefined>(findShown, findView(view)?.root),

  tab: findTab,
  /** The way to another main screen. */
  menu: (moduleId) => findTab('MainView', moduleId),

  /** The card of a challenge mode. */
  mode: (moduleId) =>
    findView('CommonEntranceView')
      ?.root?.getComponentsInChildren(CommonEntranceComponent)
      .find(({ data }) => data?.moduleId === Number(moduleId))?.node,

  foe: () =>
    findView('HangUpView')
      ?.root?.getComponentsInChildren(BattleEntityModel)
      .find((model) => {
        const foe = model.getData();
        return foe?.visible && !foe.isDead && BattleUtils.GetCampByID(foe.entityId) === Side.EBattleSideDefence;
      })?.node,

  torch: () => findView('HangUpView')?.root?.getComponentInChildren(BattleTorchModel)?.btn?.node,

  leader: () => leaderRow()?.itemBg?.node,
  /** The first one of the team. */
  hero: () => heroRows().find(({ data }) => data?.heroInfo)?.itemBg?.node,
  summonerButton: () => leaderRow()?.upLevelBtn?.node,
  heroButton: () => hungryRow()?.upLevelBtn?.node,

  /** The strongest who could join the team. */
  freeHero: () =>
    rowsOf('HeroFormationView', HeroFormationViewHeroItemComponent)
      .filter(({ data }) => data?.isOnTeam === false)
      .sort((a, b) => byStrength(a.data.hero, b.data.hero))[0]?.node,

  /** The place of whoever had best hand over to somebody at home, while the team is full. */
  leaver: () =>
    HeroModule.Ins.uuidListOnPos.includes('') ? null : findView('HeroFormationView')?.getElm(`pos${findLeaver()?.pos}`),

  /** The rarest hero of those who could take over; once somebody is chosen, what agrees. */
  heir: () => {
    const panel = findView('HeroChangePutDownConfirmPanel');
    const isChosen = Boolean(panel?.component('targetHeroItem', BaseItem).loader);
    return isChosen ? panel?.getElm('okBtn') : panel?.root?.getComponentInChildren(HeroBagViewItem)?.node;
  },

  /** The way out of the formation, once nobody waits there. */
  teamDone: () => (heroWaits() ? null : findView('HeroFormationView')?.getElm('closeBtn')),

  /** Something in the bag; once it is chosen, what uses it. */
  gift: (code) => {
    const bag = findView('BagView');
    const cell = bag?.root?.getComponentsInChildren(BagItem).find(({ loader }) => loader?.code === Number(code));
    return cell?.chooseSpine?.active ? bag?.getElm('btn_use') : cell?.node;
  },

  crystal: (code) => findView<CrystalView>('CrystalTowerMainView')?.getItemByCfgCode(Number.parseInt(code, 10))?.node,
};
