import { GashaponType_Common_Enum as Pool } from '#proxy/CommonProto';

interface PoolConfig {
  readonly Type: Pool;
  /** Codes of the rows in `GashaponEntryLO`: for one draw, and for ten. */
  readonly Once: number;
  readonly Ten: number;
}

/** The pools of the recruitment. */
export const GashaponConfig: Readonly<Record<string, PoolConfig>> & { readonly High: PoolConfig } = {
  High: { Type: Pool.High, Once: 1, Ten: 2 },
};
