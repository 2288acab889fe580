import { at, rect } from '../core';
import * as room from '../liveRoom';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';

const uiPath = (name: string) => `activity/ui/liveStreaming_act/${name}`;

export default placeOnPage('liveRoom', [
  picture(uiPath('wall'), 720, 640, room.wall(720, 640)),
  picture(uiPath('floor'), 720, 90, room.floor(720, 90)),
  picture(uiPath('stock'), 132, 72, room.parcelShelf()),
  stretchedPicture(uiPath('phone'), [60, 60, 60, 68], (width, height) => room.phone(width, height - 8), [8, 8]),
  picture(uiPath('backdrop'), 8, 520, room.backdrop(520)),
  picture(uiPath('counter'), 8, 84, room.counter(8, 84)),
  picture(uiPath('dusk'), 8, 8, rect(0, 0, 8, 8, 0, '#2C2854')),
  centeredPicture(uiPath('fan'), 170, 130, at(0, 10, room.hairDryer())),
  centeredPicture(uiPath('gust'), 70, 24, room.windLine()),
  picture(uiPath('sun'), 150, 450, at(118, 436, room.sunLamp())),
  centeredPicture(uiPath('grip'), 48, 78, at(0, 16, room.pawsAroundPole())),
  centeredPicture(uiPath('thumb'), 50, 50, room.thumb()),
]) satisfies Picture[];
