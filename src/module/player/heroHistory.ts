import { GameDataOrder, takeGameData, takers } from '#core/game/gameData';
import { PlayerLinks } from './PlayerLinks';

// The feature of the heroes takes its data itself, and tells the profile whose faces the player may wear.
if (!takers.has(GameDataOrder.Hero)) {
  takeGameData(GameDataOrder.Hero, ({ heroCommonInfo }) => {
    const codes = heroCommonInfo?.info?.historyList?.map(({ code = 0 }) => code) ?? [];
    PlayerLinks.Ins.historyHeroInfo = new Set(codes);
  });
}
