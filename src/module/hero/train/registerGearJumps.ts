import { JumpMgr } from '#core/jump/JumpMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { HeroModule } from '../HeroModule';
import { HeroQuickTrainSubViewType as Page } from './heroPages';

/**
 * Registers jumps to runes and relics. These have no view of their own, so a jump opens the matching page of the first
 * hero in the formation.
 */
export function registerGearJumps(heroes: HeroModule): void {
  const pages: [Module, Page][] = [
    [Module.Rune, Page.Rune],
    [Module.Magical, Page.Equip],
  ];
  for (const [moduleId, type] of pages) {
    const jump = () => {
      JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: heroes.uuidListOnPos.find(Boolean), type });
    };
    heroes.addCleanup(JumpMgr.Ins.addModuleJumpConfig(moduleId, jump));
  }
}
