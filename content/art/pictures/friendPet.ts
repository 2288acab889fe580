import { at, group } from '../core';
import { label } from '../lettering';
import { centered, onPage, type Picture, picture } from '../picture';
import { roundIcon, type TokenColor } from '../tokens';
import * as work from '../workshops';

const ui = (name: string) => `friendPet/ui/${name}`;
const auto = (name: string) => ui(`auto/mengchong_${name}`);

const HUB = {
  help: ['open-book', 'blue'],
  record: ['scroll', 'teal'],
  revenge: ['crossed-swords', 'red'],
  harvest: ['basket', 'gold'],
} as const satisfies Record<string, readonly [icon: string, color: TokenColor]>;

const WORKSHOPS = Object.entries(work.JOBS).flatMap(([name, job]) =>
  onPage(name, [
    picture(ui(`${name}/room`), 720, 720, work.room(job)),
    picture(ui(`${name}/counter`), 720, work.COUNTER, work.counter(job)),
    centered(ui(`${name}/raw`), 84, 84, job.raw),
    centered(ui(`${name}/done`), 84, 84, job.done),
  ]),
);

const HOME = onPage('pets', [
  ...([0, 1, 2] as const).map((fullness) =>
    centered(auto(`img_gouliang${fullness + 1}`), 200, 140, at(0, 66, work.basket(fullness))),
  ),
  centered(ui('den'), 136, 156, at(0, 74, work.den(false))),
  centered(ui('den_shut'), 136, 156, at(0, 74, work.den(true))),
  ...work.ROOFS.map((colors, i) => centered(ui(`roof${i}`), 148, 84, at(0, 106, work.roof(colors)))),
  centered(ui('roof_shut'), 148, 84, at(0, 106, work.roof(work.SHUT))),
  centered(ui('ring'), 172, 200, at(0, 66, work.kennelRing())),
  centered(
    ui('promise'),
    110,
    120,
    at(0, -54, work.promise(at(0, 52, label('包吃', 25, '#D23A25', '#D23A25', 0)) + at(0, 83, label('包住', 25, '#D23A25', '#D23A25', 0)))),
  ),
  ...Object.entries(HUB).map(([name, [icon, color]]) => centered(ui(`btn_${name}`), 88, 88, roundIcon(icon, color))),
]);

export default [...WORKSHOPS, ...HOME] satisfies Picture[];
void group;
