import { GashaponType_Common_Enum as Pool } from '#proxy/CommonProto';

interface PoolConfig {
  readonly Type: Pool;
  /** Code of the `GashaponEntryLO` row for one draw. */
  readonly Once: number;
  /** Code of the `GashaponEntryLO` row for ten draws. */
  readonly Ten: number;
}

/** Pools from which players draw heroes. */
export const GashaponConfig: Readonly<Record<string, PoolConfig>> & { readonly High: PoolConfig } = {
  High: { Type: Pool.High, Once: 1, Ten: 2 },
};
