import { at, circle, gradient, ink, path } from '../core';
import { spikes } from '../marks';
import { centered, onPage, type Picture, picture, tile } from '../picture';
import { hangingParcel, rope, ropePull } from '../ropePull';

const uiPath = (name: string) => `activity/ui/342/${name}`;

const spikedBadge =
  path(spikes(24, [58, 48]), gradient(['#FF8B6A', '#D23A25']), ink(4.6)) + circle(0, 0, 38, '#fff', { opacity: 0.14 });

export default onPage('groupBuying', [
  picture(uiPath('pull'), 692, 250, ropePull(692, 250), 6),
  tile(uiPath('rope'), 12, 20, rope(20)),
  centered(uiPath('parcel'), 150, 150, at(0, 12, hangingParcel())),
  centered(uiPath('badge'), 128, 128, spikedBadge),
]) satisfies Picture[];
