import { SummonerDermaLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import type { Costume } from '../../growth/wardrobe/Costume';
import { SummonerSkinModule } from '../SummonerSkinModule';
import type { SummonerSkinEntry } from './SummonerSkinItem';

/** Returns all skins of the leader, with the initial skin first. */
export const getSummonerCostumes = (): Costume[] =>
  SummonerDermaLO.store
    .getValues()
    .map((row) => ({
      code: row.code,
      color: row.color,
      state: SummonerSkinModule.Ins.getSkinState(row),
      isClassic: row.startDerma === 1,
      costs: Json.parse(row.costs) ?? [],
      attr: Json.parse(row.attr) ?? [],
    }))
    .sort((a, b) => Number(b.isClassic) - Number(a.isClassic));

/** Data for a skin's card in the wardrobe. */
export const createCostumeEntry = ({ code, state, isClassic }: Costume, isChoose: boolean): SummonerSkinEntry => ({
  itemData: SummonerDermaLO.get(code)!,
  itemState: state,
  isChoose,
  isDefault: isClassic,
});
