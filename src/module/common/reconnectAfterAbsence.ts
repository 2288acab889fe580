import { GameMgr } from '#core/game/GameMgr';
import { clock } from '#engine/frame/Clock';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { CommonModule } from './CommonModule';

/** Milliseconds in the background after which the client reconnects. */
const MIN_ABSENCE = 300_000;

/** Reconnects when the player returns after a long time, so that the data is up to date at once. */
export function reconnectAfterAbsence(commonModule: CommonModule): void {
  /** Time at which the client last went to the background, in milliseconds. */
  let loseFocusDt = 0;
  commonModule.listen(engine.events, EngineEvent.Hide, () => {
    loseFocusDt = clock.now();
  });
  commonModule.listen(engine.events, EngineEvent.Show, () => {
    const isLong = loseFocusDt > 0 && clock.now() - loseFocusDt > MIN_ABSENCE;
    if (!isLong) return;
    loseFocusDt = 0;
    GameMgr.Ins.openReconnection({ manualConnect: true });
  });
}
