import { DeviceStorage } from '#core/cache/DeviceStorage';
import { openPageFrame } from '#core/sdk/pageFrame';
import { CMD_RESULT } from '#define/Client';
import type { Tab } from '../communityStyle';
import { addToLayer, setVisible } from './layer';

/**
 * Style of the clock shown during a stream. It is small and can't be tapped, so the game's buttons below it still work.
 */
const CLOCK_STYLE =
  'top:0;right:96px;padding:2px 14px 4px;border:3px solid #3a1c12;border-top:0;border-radius:0 0 16px 16px;background:#d8392a;color:#fff6dc;font:bold 20px sans-serif';
const STREAM_UPDATE_INTERVAL = 1000;

/** Id of the page's player in the community. */
let userId = '';
/** The player's totals, such as the number of likes, that were last sent to the game. Stored as JSON. */
let sentTotals = '';
let updateTimer: ReturnType<typeof setTimeout>;
let isOpen = false;

const streamClock = addToLayer(document.createElement('output'), CLOCK_STYLE);

const communityUrl = (params: object) => `community?${new URLSearchParams({ user: userId, ...params })}`;

/** Sends an event to the game. Without `data` it reports that the community couldn't be reached. */
function notifyGame(subType: 'enter' | 'updateData', data?: object): void {
  const payload = data
    ? { result: CMD_RESULT.Success, data }
    : { result: CMD_RESULT.Fail, data: { code: 0, msg: '网络不通' } };
  globalThis.xyxPlatform?.callJsFunc?.('', [{ type: 'GameClub', subType, ...payload }]);
}

export function setPlayer(playerId: number): void {
  const [storage, key] = [new DeviceStorage(), `communityUser-${playerId}`];
  userId = storage.read(key) ?? crypto.getRandomValues(new Uint32Array(3)).join('-');
  storage.write(key, userId);
  resendTotals();
}

/**
 * Sends an action to the community, and tells the game if the player's totals have changed. During a live stream it
 * calls itself every second.
 */
async function performAction(action = ''): Promise<void> {
  clearTimeout(updateTimer);
  const answer = await fetch(communityUrl({ act: action }), { method: 'POST' });
  const { totals, clock: time } = await answer.json();
  const payload = JSON.stringify(totals);
  if (payload !== sentTotals) notifyGame('updateData', totals);
  sentTotals = payload;
  streamClock.textContent = `● ${time}`;
  setVisible(streamClock, time !== '');
  if (time) updateTimer = setTimeout(updateTotals, STREAM_UPDATE_INTERVAL);
}

function updateTotals(): void {
  performAction().catch(() => {
    setVisible(streamClock, false);
    notifyGame('updateData');
  });
}

/** Sends the totals to the game even if they haven't changed. */
export function resendTotals(): void {
  sentTotals = '';
  updateTotals();
}

export function openCommunity(tab: Tab): void {
  if (isOpen) return;
  isOpen = true;
  openPageFrame(communityUrl({ tab }), (pageMessage) => {
    if (pageMessage === 'over') isOpen = false;
    else if (pageMessage === 'changed') updateTotals();
    else if (tab === 'club') notifyGame('enter', pageMessage === 'ready' ? {} : undefined);
  });
}

/** Starts a stream. Resolves to false if the community can't be reached. */
export const startStream = (): Promise<unknown> =>
  performAction('start').then(
    () => openCommunity('live'),
    () => false,
  );
