import { at, rect } from '../core';
import * as room from '../liveRoom';
import { centered, onPage, type Picture, picture, stretched } from '../picture';

const ui = (name: string) => `activity/ui/liveStreaming_act/${name}`;

export default onPage('liveRoom', [
  picture(ui('wall'), 720, 640, room.wall(720, 640)),
  picture(ui('floor'), 720, 90, room.floor(720, 90)),
  picture(ui('stock'), 132, 72, room.stock()),
  stretched(ui('phone'), [60, 60, 60, 68], (width, height) => room.phone(width, height - 8), [8, 8]),
  picture(ui('backdrop'), 8, 520, room.backdrop(520)),
  picture(ui('counter'), 8, 84, room.counter(8, 84)),
  picture(ui('dusk'), 8, 8, rect(0, 0, 8, 8, 0, '#2C2854')),
  centered(ui('fan'), 170, 130, at(0, 10, room.fan())),
  centered(ui('gust'), 70, 24, room.gust()),
  picture(ui('sun'), 150, 450, at(118, 436, room.sunLamp())),
  centered(ui('grip'), 48, 78, at(0, 16, room.grip())),
  centered(ui('thumb'), 50, 50, room.thumb()),
]) satisfies Picture[];
