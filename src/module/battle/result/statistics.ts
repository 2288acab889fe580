import { HeroLO } from '#config/tables/hero';
import { BattleCampTypes } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { toEntities } from '#rules/battle/entities';
import { calculateUnitTotals, type UnitTotals } from '#rules/battle/report';
import { sideOfViewer } from './viewerSide';

/** Totals of one unit in a fight. The values `max…` are the highest totals of all units, for comparison. */
export interface BattleStatisticsItemVo {
  index: number;
  /** 0 if the unit isn't a hero. */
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

type SideStatistics = readonly BattleStatisticsItemVo[];

const NO_TOTALS: UnitTotals = { dealt: 0, healed: 0, taken: 0 };

/** Returns the units of both sides, sorted by damage dealt, highest first. */
export function statisticsOf({
  teams,
  aiEntitys,
  rounds,
}: BattleVo): readonly [attack: SideStatistics, defence: SideStatistics] {
  const totals = calculateUnitTotals(rounds);
  // The torch is only listed if it took part in the fight.
  const units = [...toEntities(teams), ...aiEntitys.filter(({ entityId }) => totals.has(entityId))];
  const totalsOf = ({ entityId }: BattleEntityData) => totals.get(entityId) ?? NO_TOTALS;
  const maxTotalOf = (kind: keyof UnitTotals) => Math.max(0, ...units.map((unit) => totalsOf(unit)[kind]));
  const [maxHurt, maxCure, maxInjury] = [maxTotalOf('dealt'), maxTotalOf('healed'), maxTotalOf('taken')];
  const sideOf = (side: BattleCampTypes): SideStatistics =>
    units
      .filter(({ camp }) => camp === side)
      .sort((a, b) => totalsOf(b).dealt - totalsOf(a).dealt)
      .map((unit, index) => {
        const { dealt, healed, taken } = totalsOf(unit);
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

/** Returns the character models of the player's team for the result view, the best unit first. */
export function modelsOf(battle: BattleVo): string[] {
  const team = statisticsOf(battle)[sideOfViewer(battle)];
  // Only heroes are shown, not enemies.
  const heroes = team.filter(({ heroCode }) => HeroLO.get(heroCode)?.isShow);
  return heroes.flatMap(({ heroCode, dermaCode }) => BattleUtils.getAvatarCfg(heroCode, dermaCode)?.model ?? []);
}
