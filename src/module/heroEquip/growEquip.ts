import { sumTriples } from '#config/growth/costs';
import type { GrowthStep } from '#config/growth/GrowthStep';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { EquipProxy } from '../gear/EquipProxy';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { canUpgradeNow } from '../growth/canUpgradeNow';
import type { GrowthButton } from '../growth/GrowthButton';
import { HeroModule } from '../hero/HeroModule';
import { SummonerModule } from '../summoner/SummonerModule';

const canPay = (cost: readonly EntityTriple[]) => EntityDataLoader.Ins.checkEnough(cost);

/** Returns the upgrade that the button of a piece offers now. */
export const getNextEquipUpgrade = (equip: Equip): GrowthStep =>
  HeroEquipUtils.getNextStep(equip, SummonerModule.Ins.maxHeroLevel, canPay);

export const showEquipUpgrade = (button: GrowthButton, equip: Equip): void =>
  button.showStep(getNextEquipUpgrade(equip), (levels) => `强化${levels}次`, { oneLevelLabel: '强化' });

const canUpgradeEquipNow = (step: GrowthStep): boolean => canUpgradeNow(step, '装备不能比主人更厉害，先提升主人的阶级');

/** Upgrades a piece, asks about its next rank, or shows what is missing. */
export function growEquip(equip: Equip, button: GrowthButton): void {
  const { uuid, level = 1 } = equip;
  const step = getNextEquipUpgrade(equip);
  if (step.kind === 'section') JumpMgr.Ins.jumpTo('HeroEquipUpSectionPanel', { uuid });
  else if (step.kind === 'none') PopMgr.Ins.show('这件装备已经是顶级了');
  else if (canUpgradeEquipNow(step)) {
    const showUpgrade = () => button.showPaidWithSound(step.cost);
    EquipProxy.Ins.EquipUpGradeRequest({ uuid, level: level + step.upLevel }, [showUpgrade], button.lock());
  }
}

/** Raises a piece to its next rank. If something is missing, tells the player and returns false. */
export function raiseEquipSection(equip: Equip, button: GrowthButton): boolean {
  const { uuid, sectionLevel = 0 } = equip;
  if (!canUpgradeEquipNow(getNextEquipUpgrade(equip))) return false;
  const playUpgradeSound = () => AudioMgr.Ins.playSound(AudioConfig.LevelUp);
  EquipProxy.Ins.EquipUpSectionRequest({ uuid, sectionLevel: sectionLevel + 1 }, [playUpgradeSound], button.lock());
  return true;
}

/** Whether the player can pay for the next level or the next rank of the piece. */
export function canUpgradeEquip(piece: Equip): boolean {
  const { kind, cost, isBlocked } = getNextEquipUpgrade(piece);
  return kind !== 'none' && !isBlocked && canPay(cost);
}

/**
 * Returns the piece with the lowest level that the player can upgrade now. If there is none, prefers pieces that
 * haven't reached their maximum level.
 */
export function findNextEquipToUpgrade(pieces: readonly Equip[]): Equip | undefined {
  const sortedPieces = [...pieces].sort((a, b) => (a.level ?? 1) - (b.level ?? 1));
  return (
    sortedPieces.find(canUpgradeEquip) ??
    sortedPieces.find((piece) => getNextEquipUpgrade(piece).kind !== 'none') ??
    sortedPieces[0]
  );
}

/**
 * Plans upgrades for all pieces of a hero. Keeps enough items for the other heroes of the formation to reach the same
 * level. If too few items are left for an upgrade, plans one level for the lowest pieces anyway.
 */
function planUpgrades(heroUuid: string) {
  const pieces = HeroEquipModule.Ins.getEquips(heroUuid);
  const { maxHeroLevel } = SummonerModule.Ins;
  const otherHeroes = HeroModule.Ins.uuidListOnPos.filter((uuid) => uuid && uuid !== heroUuid);
  const otherPieces = otherHeroes.flatMap((uuid) => HeroEquipModule.Ins.getEquips(uuid)).filter(canUpgradeEquip);
  const fairPlan = HeroEquipUtils.planUpgradeAll(pieces, maxHeroLevel, (level, cost) =>
    canPay(sumTriples(cost, ...otherPieces.map((piece) => HeroEquipUtils.getPriceToLevel(level, piece)))),
  );
  if (fairPlan.goals.length) return fairPlan;
  const lowestLevel = Math.min(...pieces.map(({ level = 1 }) => level));
  return HeroEquipUtils.planUpgradeAll(pieces, Math.min(maxHeroLevel, lowestLevel + 1), (_, cost) => canPay(cost));
}

/**
 * Upgrades all pieces of a hero evenly, by one rank at most. Keeps enough items for upgrades of the other heroes. If no
 * piece can be upgraded, shows what the next piece needs.
 */
export function upgradeAllEquips(heroUuid: string, button: GrowthButton): void {
  const { goals, cost, isPromotion } = planUpgrades(heroUuid);
  const next = findNextEquipToUpgrade(HeroEquipModule.Ins.getEquips(heroUuid));
  const showUpgrade = () => {
    button.showPaidWithSound(cost);
    if (isPromotion) AudioMgr.Ins.playSound(AudioConfig.LevelUp);
  };
  if (goals.length) EquipProxy.Ins.EquipOneKeyUpGradeRequest({ heroUuid, goals }, [showUpgrade], button.lock());
  else if (next) growEquip(next, button);
}
