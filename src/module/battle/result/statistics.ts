import { HeroLO } from '#config/tables/hero';
import { BattleCampTypes } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { toEntities } from '#rules/battle/entities';
import { sumUp, type UnitSum } from '#rules/battle/report';
import { sideOfViewer } from './viewpoint';

/** What a unit did in a fight, beside the best of each kind in the whole of it. */
export interface BattleStatisticsItemVo {
  index: number;
  /** 0 for a unit that is no hero. */
  heroCode: number;
  heroLevel: number;
  dermaCode: number;
  totalHurt: number;
  maxHurt: number;
  totalCure: number;
  maxCure: number;
  totalInjury: number;
  maxInjury: number;
}

type Side = readonly BattleStatisticsItemVo[];

const NOTHING: UnitSum = { dealt: 0, healed: 0, taken: 0 };

/** Both sides of a fight, who dealt the most first. */
export function statisticsOf({ teams, aiEntitys, rounds }: BattleVo): readonly [attack: Side, defence: Side] {
  const sums = sumUp(rounds);
  // A torch that nobody lit has no part in it.
  const units = [...toEntities(teams), ...aiEntitys.filter(({ entityId }) => sums.has(entityId))];
  const sumOf = ({ entityId }: BattleEntityData) => sums.get(entityId) ?? NOTHING;
  const most = (kind: keyof UnitSum) => Math.max(0, ...units.map((unit) => sumOf(unit)[kind]));
  const [maxHurt, maxCure, maxInjury] = [most('dealt'), most('healed'), most('taken')];
  const sideOf = (wanted: BattleCampTypes): Side =>
    units
      .filter(({ camp }) => camp === wanted)
      .sort((a, b) => sumOf(b).dealt - sumOf(a).dealt)
      .map((unit, index) => {
        const { dealt, healed, taken } = sumOf(unit);
        return {
          index,
          heroCode: HeroLO.get(unit.code) ? unit.code : 0,
          heroLevel: unit.level,
          dermaCode: unit.dermaCode,
          totalHurt: dealt,
          maxHurt,
          totalCure: healed,
          maxCure,
          totalInjury: taken,
          maxInjury,
        };
      });
  return [sideOf(BattleCampTypes.Left), sideOf(BattleCampTypes.Right)];
}

/** How the player's team looks, the best first: it is shown with the outcome. */
export function modelsOf(battle: BattleVo): string[] {
  const team = statisticsOf(battle)[sideOfViewer(battle)];
  // Enemies have no part in anybody's joy.
  const heroes = team.filter(({ heroCode }) => HeroLO.get(heroCode)?.isShow);
  return heroes.flatMap(({ heroCode, dermaCode }) => BattleUtils.getAvatarCfg(heroCode, dermaCode)?.model ?? []);
}
