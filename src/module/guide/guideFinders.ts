import { TabBarItemComponent } from '#component/tab/TabBarItemComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { type Class, ClassUtils } from '#engine/base/ClassUtils';
import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import type { View } from '#extension/view/View';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { BattleEntityModel } from '../battle/models/BattleEntityModel';
import { BattleTorchModel } from '../battle/models/BattleTorchModel';
import { HeroFormationViewHeroItemComponent } from '../formation/editor/HeroFormationViewHeroItemComponent';
import { HeroMainViewItem } from '../hero/roster/HeroMainViewItem';
import { canHeroRise } from './canHeroRise';
import type { GuideFinders } from './GuideTerms';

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

const growthButton = (isWanted: (row: HeroMainViewItem) => boolean | undefined) => () =>
  rowsOf('HeroMainView', HeroMainViewItem).find(isWanted)?.upLevelBtn?.node;

export const guideFinders: GuideFinders = {
  /** Within a view, by the names that lead to it. */
  node: (view, ...names) =>
    names.reduce<Node | null | undefined>((node, name) => node?.find(name), findView(view)?.root),

  /** The way to another main screen. */
  menu: (moduleId) => {
    const tabs = findView('MainView')?.root?.getComponentsInChildren(TabBarItemComponent);
    return tabs?.find(({ data }) => data?.index === Number(moduleId) && !data.isSelected)?.node;
  },

  foe: () =>
    findView('HangUpView')
      ?.root?.getComponentsInChildren(BattleEntityModel)
      .find((model) => {
        const foe = model.getData();
        return foe?.visible && !foe.isDead && BattleUtils.GetCampByID(foe.entityId) === Side.EBattleSideDefence;
      })?.node,

  torch: () => findView('HangUpView')?.root?.getComponentInChildren(BattleTorchModel)?.btn?.node,

  summonerButton: growthButton(({ data }) => data?.isSelf),
  heroButton: growthButton(({ data }) => canHeroRise(data?.heroInfo)),

  /** Somebody who could join the team. */
  freeHero: () =>
    rowsOf('HeroFormationView', HeroFormationViewHeroItemComponent).find(({ data }) => data?.isOnTeam === false)?.node,

  crystal: (code) => findView<CrystalView>('CrystalTowerMainView')?.getItemByCfgCode(Number.parseInt(code, 10))?.node,
};
