import { DeviceStorage } from '#core/cache/DeviceStorage';
import { openPageFrame } from '#core/sdk/pageFrame';
import { CMD_RESULT } from '#define/Client';
import type { Tab } from '../communityStyle';
import { addButton, show } from './buttons';

const CLOCK =
  'top:22px;right:20px;padding:6px 20px;border:4px solid #3a1c12;border-radius:30px;background:linear-gradient(#f2583c,#c4301f);color:#fff6dc;font:bold 28px sans-serif';
const BEAT = 1000;

/** By this the community knows whoever plays on the page. */
let user = '';
/** What the game has last heard of him. */
let told = '';
let nextLook: ReturnType<typeof setTimeout>;
let isOpen = false;

/** Shows that the player streams, and leads to where he can stop. */
const clockButton = addButton(CLOCK, () => visit('live'));

const addressFor = (question: object) => `/community?${new URLSearchParams({ user, ...question })}`;

/** Without data the community wasn't reached. */
function tell(subType: 'enter' | 'updateData', data?: object): void {
  const news = data
    ? { result: CMD_RESULT.Success, data }
    : { result: CMD_RESULT.Fail, data: { code: 0, msg: '网络不通' } };
  globalThis.xyxPlatform?.callJsFunc?.('', [{ type: 'GameClub', subType, ...news }]);
}

export function meet(playerId: number): void {
  const [storage, key] = [new DeviceStorage(), `communityUser-${playerId}`];
  user = storage.read(key) ?? crypto.randomUUID();
  storage.write(key, user);
  tellAll();
}

/** Lets the player do something in the community, and tells the game what has changed there. While he streams, it looks again and again. */
export async function act(deed = ''): Promise<void> {
  clearTimeout(nextLook);
  const answer = await fetch(addressFor({ act: deed }), { method: 'POST' });
  const { totals, clock } = await answer.json();
  const news = JSON.stringify(totals);
  if (news !== told) tell('updateData', totals);
  told = news;
  clockButton.textContent = `● ${clock}`;
  show(clockButton, clock !== '');
  if (clock) nextLook = setTimeout(look, BEAT);
}

function look(): void {
  act().catch(() => {
    show(clockButton, false);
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
