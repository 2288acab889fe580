import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { at } from './core';
import { extentOf } from './extent';
import { bait } from './fishing';
import { crystals, inkedPaw } from './marks';
import { roundIcon } from './roundIcons';
import { sticker } from './stickers';
import { torchIcon } from './torches';

/**
 * Icon of each feature, by the name of its module. The icon is used on the feature's button and in the message that
 * announces the feature.
 */
export const FEATURE_ICONS = {
  Equip: sticker('shield', 70) + at(11, -2, sticker('dagger', 59)),
  HeroGaCha: bait(),
  Task: roundIcon('scroll', 'teal'),
  HangUpSystemTurret: torchIcon('puppy'),
  PersonalMail: sticker('love-letter', 48, 2.8),
  CrystalTower: at(0, 4, crystals(1.2)),
  ShopMystical: sticker('shopping-bags', 60),
  Friend: roundIcon('handshake', 'teal'),
  Champion: sticker('trophy', 60),
  Guild: sticker('classical-building', 60),
  ToyMaker: sticker('joystick', 60),
  Rune: sticker('gem-stone', 50),
  DailyFortress: sticker('zzz', 60),
  FriendPet: inkedPaw(1.35),
  TrialBoss: sticker('evergreen-tree', 56),
  ServerBoss: sticker('globe-showing-asia-australia', 56),
  Canyon: sticker('castle', 74),
  SeasonArena: sticker('ticket', 60),
  Magical: sticker('magic-wand', 60),
  ShopDecompose: sticker('hammer', 54),
} satisfies Partial<Record<keyof typeof Module, string>>;

/** Scales and centres a drawing so that its longer side is 90. */
export function iconOf(drawing: string): string {
  const { left, top, width, height } = extentOf(drawing);
  const scale = 90 / Math.max(width, height);
  return at(-(left + width / 2) * scale, -(top + height / 2) * scale, drawing, scale);
}
