import { DeviceStorage } from '#core/cache/DeviceStorage';
import { openPageFrame } from '#core/sdk/pageFrame';
import { CMD_RESULT } from '#define/Client';
import type { Tab } from '../communityStyle';
import { add, show } from './layer';

/** Small, and no button: whatever the game has there can still be tapped. */
const CLOCK =
  'top:0;right:96px;padding:2px 14px 4px;border:3px solid #3a1c12;border-top:0;border-radius:0 0 16px 16px;background:#d8392a;color:#fff6dc;font:bold 20px sans-serif';
const BEAT = 1000;

/** By this the community knows whoever plays on the page. */
let user = '';
/** What the game has last heard of him. */
let told = '';
let nextLook: ReturnType<typeof setTimeout>;
let isOpen = false;

const clock = add(document.createElement('output'), CLOCK);

const addressFor = (question: object) => `community?${new URLSearchParams({ user, ...question })}`;

/** Without data the community wasn't reached. */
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

/** Lets the player do something in the community, and tells the game what has changed there. While he streams, it looks again and again. */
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

/** Also what the game has heard before. */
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

/** Gives false when the community isn't there. */
export const startStream = (): Promise<unknown> =>
  act('start').then(
    () => visit('live'),
    () => false,
  );
