/*
 * Decides when the red dots of heroes, leader and equipment are lit, and keeps them up to date. A
 * table pairs notice ids with conditions; each pair is registered with NoticeMgr, and the ids are
 * then grouped under their menu entries. Changes of heroes, leader skins, upgrade conditions and
 * gear all lead to one shared update of these ids. The registrations are tied to the HeroModule
 * that is passed in, which also owns the listeners.
 */
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { BagModule } from '../bag/BagModule';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { watchGear } from '../gear/watchGear';
import { SummonerModule } from '../summoner/SummonerModule';
import { SummonerSkinModule, SummonerSkinModuleEventType } from '../summoner/SummonerSkinModule';
import { EHeroEventType } from './EHeroEventType';
import type { HeroModule } from './HeroModule';
import { watchUpgradeConditions } from './watchUpgradeConditions';

const {
  Equip_Main,
  EquipmentMenu,
  HeroMenu,
  Hero_Bag_Entrance,
  Hero_Chip_Compound,
  Hero_Formation_Right_Top,
  Hero_Put_On,
  Hero_Upgrade_And_Upsection_Formation,
  Hero_Upstar,
  Summoner_Skin,
  Summoner_Upgrade_And_Upsection,
} = NoticeType;

/** Registers the red dots of the heroes and their leader, including those in the menu. */
export function registerHeroDots(heroes: HeroModule): void {
  // Turns a condition on one hero into a check of the whole formation, which holds as soon as one
  // positioned hero meets it. The formation is read at each check, not at registration.
  const createFormationCondition = (condition: (hero: Hero) => boolean) => () =>
    heroes.getOnPosHerosInfo().some(condition);
  // An id may occur in several rules, as the one for the right top of the formation does. An empty
  // string in `uuidListOnPos` marks a free position, so the dot for putting on a hero needs both a
  // free position and a hero without one.
  const dotRules: readonly (readonly [id: number, isLit: () => boolean])[] = [
    [
      Hero_Upgrade_And_Upsection_Formation,
      createFormationCondition((hero) => heroes.isHeroCanUpLevelOrUpSection(hero)),
    ],
    [Hero_Formation_Right_Top, createFormationCondition((hero) => heroes.isHeroCanGrow(hero))],
    [Hero_Formation_Right_Top, () => SummonerModule.Ins.checkDestinyActive()],
    [Hero_Upstar, () => heroes.heroList.some((hero) => !hero.pos && heroes.isHeroCanGrow(hero))],
    [Hero_Put_On, () => heroes.uuidListOnPos.includes('') && heroes.heroList.some(({ pos }) => !pos)],
    [Hero_Chip_Compound, () => BagModule.Ins.allItems.some(canCombineHero)],
    [Summoner_Upgrade_And_Upsection, () => SummonerModule.Ins.checkCanUpLevelOrUpSection()],
    [Summoner_Skin, () => SummonerSkinModule.Ins.skinCanActRedPoint()],
  ];
  // Repeated ids are dropped here: the eight rules give seven ids, so none is listed twice under
  // the menu or in an update.
  const noticeIds = [...new Set(dotRules.map(([id]) => id))];
  // Every registration is handed to `addCleanup`, so that it ends together with the module.
  for (const [id, isLit] of dotRules) heroes.addCleanup(NoticeMgr.Ins.registerCB(id, isLit, heroes));
  NoticeMgr.Ins.setChildType(Hero_Bag_Entrance, [Hero_Upstar, Hero_Chip_Compound]);
  // The bag entrance has no rule of its own and gets its state from its two children, so it is
  // added to the menu's children by hand.
  NoticeMgr.Ins.setChildType(HeroMenu, [...noticeIds, Hero_Bag_Entrance]);
  const hasEquipDot = createFormationCondition(({ uuid }) => HeroEquipModule.Ins.isHeroHaveEquipRed(uuid));
  // Equipment is registered apart from the table because its dot belongs under the equipment menu
  // and carries its own module id. For the same reason it is missing from `noticeIds`, and
  // `updateDots` has to add it.
  heroes.addCleanup(NoticeMgr.Ins.registerCB(Equip_Main, hasEquipDot, heroes, MODULE_Common_Enum.Equip));
  NoticeMgr.Ins.setChildType(EquipmentMenu, Equip_Main);

  // One tap can change heroes, currencies and profile together, so the dots are updated once, on the next frame.
  const updateDots = () => NoticeMgr.Ins.updateNotice([...noticeIds, Equip_Main]);
  heroes.listen(heroes, EHeroEventType.HeroListUpdate, () => heroes.runOnNextFrame(updateDots));
  heroes.listen(SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate, () =>
    heroes.runOnNextFrame(updateDots),
  );
  watchUpgradeConditions(heroes, updateDots);
  watchGear(heroes, updateDots);
}

/** Whether the item consists of shards that the player can combine into a new hero. */
export const canCombineHero = ({ config, usableTimes }: { config?: { type: number }; usableTimes: number }): boolean =>
  config?.type === Prop.EPropTypeChip && usableTimes > 0;
