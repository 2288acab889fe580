import { at, circle, gradient, ink, path } from '../core';
import { spikes } from '../marks';
import { centered, onPage, type Picture, picture, tile } from '../picture';
import { hangingParcel, rope, ropePull } from '../ropePull';

const ui = (name: string) => `activity/ui/342/${name}`;

const badge =
  path(spikes(24, [58, 48]), gradient(['#FF8B6A', '#D23A25']), ink(4.6)) + circle(0, 0, 38, '#fff', { opacity: 0.14 });

export default onPage('groupBuying', [
  picture(ui('pull'), 692, 250, ropePull(692, 250), 6),
  tile(ui('rope'), 12, 20, rope(20)),
  centered(ui('parcel'), 150, 150, at(0, 12, hangingParcel())),
  centered(ui('badge'), 128, 128, badge),
]) satisfies Picture[];
