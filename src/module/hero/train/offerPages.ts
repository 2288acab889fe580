import { JumpMgr } from '#core/jump/JumpMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { HeroModule } from '../HeroModule';
import { HeroQuickTrainSubViewType as Page } from './heroPages';

/** What heroes wear has no screen of its own: the way there leads to the first one of the team. */
export function offerPages(heroes: HeroModule): void {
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
