import { DeviceStorage } from '#core/cache/DeviceStorage';
import { openPageFrame } from '#core/sdk/pageFrame';
import { CMD_RESULT } from '#define/Client';
import type { Tab } from '../communityStyle';
import { add, show } from './layer';

/**
 * Style of the clock shown during a stream. It is small and can't be tapped, so the game's buttons below it still work.
 */
const CLOCK =
  'top:0;right:96px;padding:2px 14px 4px;border:3px solid #3a1c12;border-top:0;border-radius:0 0 16px 16px;background:#d8392a;color:#fff6dc;font:bold 20px sans-serif';
const BEAT = 1000;

/** Id of the page's player in the community. */
let user = '';
/** Totals that were last sent to the game, as JSON. */
let told = '';
let nextLook: ReturnType<typeof setTimeout>;
let isOpen = false;

const clock = add(document.createElement('output'), CLOCK);

const addressFor = (question: object) => `community?${new URLSearchParams({ user, ...question })}`;

/** Sends an event to the game. Without `data` it reports that the community couldn't be reached. */
function tell(subType: 'enter' | 'updateData', data?: object): void {
  const news = data
    ? { result: CMD_RESULT.Success, data }
    : { result: CMD_RESULT.Fail, data: { code: 0, msg: '网络不通' } };
  globalThis.xyxPlatform?.callJsFunc?.('', [{ type: 'GameClub', subType, ...news }]);
}

export function meet(playerId: number): void {
  const [storage, key] = [new DeviceStorage(), `communityUser-${playerId}`];
  user = storage.read(key) ?? crypto.getRandomValues(new Uint32Array(3)).join('-');
  storage.write(key, user);
  tellAll();
}

/**
 * Carries out an action in the community, and tells the game if the totals have changed. Repeats regularly during a
 * stream.
 */
async function act(deed = ''): Promise<void> {
  clearTimeout(nextLook);
  const answer = await fetch(addressFor({ act: deed }), { method: 'POST' });
  const { totals, clock: time } = await answer.json();
  const news = JSON.stringify(totals);
  if (news !== told) tell('updateData', totals);
  told = news;
  clock.textContent = `● ${time}`;
  show(clock, time !== '');
  if (time) nextLook = setTimeout(look, BEAT);
}

function look(): void {
  act().catch(() => {
    show(clock, false);
    tell('updateData');
  });
}

/** Sends the totals to the game even if they haven't changed. */
export function tellAll(): void {
  told = '';
  look();
}

export function visit(tab: Tab): void {
  if (isOpen) return;
  isOpen = true;
  openPageFrame(addressFor({ tab }), (word) => {
    if (word === 'over') isOpen = false;
    else if (word === 'changed') look();
    else if (tab === 'club') tell('enter', word === 'ready' ? {} : undefined);
  });
}

/** Starts a stream. Resolves to false if the community can't be reached. */
export const startStream = (): Promise<unknown> =>
  act('start').then(
    () => visit('live'),
    () => false,
  );
