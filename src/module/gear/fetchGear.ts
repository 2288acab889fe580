import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EquipProxy } from './EquipProxy';
import { HeroArtifactProxy } from './HeroArtifactProxy';
import { MagicalProxy } from './MagicalProxy';
import { RuneProxy } from './RuneProxy';

/** Requests all gear of the heroes. */
export function fetchGear(): void {
  EquipProxy.Ins.GetEquipInfoRequest();
  const isOpen = (module: Module) => UnlockMgr.Ins.checkPass(module).allow;
  if (isOpen(Module.HeroArtifact)) HeroArtifactProxy.Ins.GetHeroArtifactInfoRequest();
  if (isOpen(Module.Magical)) MagicalProxy.Ins.GetMagicalInfoRequest();
  if (isOpen(Module.Rune)) RuneProxy.Ins.GetRuneInfoRequest();
}
