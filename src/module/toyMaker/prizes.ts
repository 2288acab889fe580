import type { IEntityDataLoader } from '#config/schema/entities';
import { ToyMakerPoolLO } from '#config/tables/toy';
import type { ToyMachineType } from '#define/ToyMaker';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export interface Prize {
  readonly loader: IEntityDataLoader;
  /** Share of all grabs, 0 to 1. */
  readonly chance: number;
}

export interface ToyGroup {
  readonly color: number;
  readonly toys: readonly Prize[];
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
export function previewOf(machine: ToyMachineType): { groups: ToyGroup[]; others: Prize[] } {
  const prizes = prizesOf(machine);
  const toys = prizes.filter(isToy);
  const colors = [...new Set(toys.map(({ loader }) => loader.color))].sort((a, b) => b - a);
  return {
    groups: colors.map((color) => ({ color, toys: toys.filter(({ loader }) => loader.color === color) })),
    others: prizes.filter((prize) => !isToy(prize)),
  };
}

export const chanceOf = (prizes: readonly Prize[]): string => {
  const percent = 100 * prizes.reduce((sum, { chance }) => sum + chance, 0);
  return `${Number(percent.toFixed(2))}%`;
};
