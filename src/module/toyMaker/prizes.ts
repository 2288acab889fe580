import type { IEntityDataLoader } from '#config/schema/entities';
import { ToyMakerPoolLO } from '#config/tables/toy';
import { COLOR_CONFIG } from '#define/Quality';
import type { ToyMachineType } from '#define/ToyMaker';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export interface Prize {
  readonly loader: IEntityDataLoader;
  /** Share of all grabs, 0 to 1. */
  readonly chance: number;
}

/** What can be had of a quality. */
export interface PrizeGroup {
  readonly title: string;
  readonly color: number;
  /** Nothing where nobody draws by odds. */
  readonly chance?: string;
  readonly prizes: readonly Pick<Prize, 'loader'>[];
}

/** The best first. */
export function groupByColor<P extends Pick<Prize, 'loader'>>(
  prizes: readonly P[],
  describe: (color: number, prizes: readonly P[]) => Pick<PrizeGroup, 'title' | 'chance'>,
): PrizeGroup[] {
  const colors = [...new Set(prizes.map(({ loader }) => loader.color))].sort((a, b) => b - a);
  return colors.map((color) => {
    const those = prizes.filter(({ loader }) => loader.color === color);
    return { ...describe(color, those), color, prizes: those };
  });
}

/** What a machine holds, with the odds by which the server draws. */
function prizesOf(machine: ToyMachineType): Prize[] {
  const pool = ToyMakerPoolLO.store.getValues().filter(({ type }) => type === machine);
  const total = pool.reduce((sum, { weight }) => sum + weight, 0);
  return pool.flatMap(({ rewards, weight }) => {
    const loader = rewards?.get(0);
    return loader ? [{ loader, chance: weight / total }] : [];
  });
}

const isToy = ({ loader }: Prize): boolean => loader.type === Entity.EEntityTypeHeroArtifact;

/** The best toys first, and what else there is. */
export function previewOf(machine: ToyMachineType): { groups: PrizeGroup[]; others: Prize[] } {
  const prizes = prizesOf(machine);
  const describe = (color: number, toys: readonly Prize[]) => ({
    title: `${COLOR_CONFIG[color]?.qualityName ?? ''}玩具`,
    chance: chanceOf(toys),
  });
  return {
    groups: groupByColor(prizes.filter(isToy), describe),
    others: prizes.filter((prize) => !isToy(prize)),
  };
}

export const chanceOf = (prizes: readonly Prize[]): string => {
  const percent = 100 * prizes.reduce((sum, { chance }) => sum + chance, 0);
  return `${Number(percent.toFixed(2))}%`;
};
