import { GameMgr } from '#core/game/GameMgr';
import { clock } from '#engine/frame/Clock';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { CommonModule } from './CommonModule';

/** Milliseconds in the background after which the connection begins anew. */
const LONG_ABSENCE = 300_000;

/** Whoever comes back after that long hears at once what has happened meanwhile. */
export function reconnectAfterAbsence(common: CommonModule): void {
  /** When the client went to the background; 0 while it is in front. */
  let loseFocusDt = 0;
  common.listen(engine.events, EngineEvent.Hide, () => {
    loseFocusDt = clock.now();
  });
  common.listen(engine.events, EngineEvent.Show, () => {
    const isLong = loseFocusDt > 0 && clock.now() - loseFocusDt > LONG_ABSENCE;
    if (!isLong) return;
    loseFocusDt = 0;
    GameMgr.Ins.openReconnection({ manualConnect: true });
  });
}
