import {
  bindComponent,
  characterModel,
  component,
  componentRef,
  hidden,
  itemCell,
  label,
  type NodeSpec,
  node,
  progressBar,
  row,
  sprite,
  withComponents,
} from '#component/kit';

const uiPath = (name: string): string => `gacha/ui/${name}`;

/** Lower edge of each strip of grass, from the hills to the front. */
const GRASS_Y = [0, -80, -190, -260, -320];
const grassStrip = (strip: number): NodeSpec =>
  withComponents(
    sprite(`grass${strip}`, uiPath(`grass${strip}`), { at: [0, GRASS_Y[strip - 1]], anchor: [0.5, 0] }),
    component('SwayingGrass'),
  );

/** A dog in the grass. The strip of grass in front hides everything except the head. */
const hidingDog = (name: string, at: [x: number, y: number], scale: number, moveDistance: number): NodeSpec =>
  bindComponent(
    node(name, { at }, [
      sprite('glow', uiPath('glow'), { at: [0, 330 * scale], scale: 2.2 * scale }),
      node('dog', { scale, components: [component('RoleSpine')] }),
    ]),
    'HidingDog',
    { dog: 'RoleSpine', glow: 'Node' },
    { moveDistance },
  );

const catchFigure = (name: string): NodeSpec =>
  hidden(
    bindComponent(
      node(name, { at: [66, -150] }, [
        node('twin', { scale: [-0.86, 0.86], components: [component('RoleSpine')] }),
        node('dog', { scale: 0.86, components: [component('RoleSpine')] }, [node('dogPaw', { at: [168, 250] })]),
        itemCell('thing', { at: [0, 250], isLarge: true }),
        node('thingKnot', { at: [0, 370] }),
      ]),
      'CatchFigure',
      { dog: 'RoleSpine', twin: 'RoleSpine', thing: 'BaseItem', dogPaw: 'Node', thingKnot: 'Node' },
    ),
  );

const grassBlades = Array.from({ length: 13 }, (_, i) => sprite(`blade${i}`, uiPath('blade'), { opacity: 0 }));

const catchPlate = (): NodeSpec =>
  hidden(
    bindComponent(
      row('plate', { at: [42, -206], background: 'pill/dark', size: [0, 56], padding: [26, 0], gap: 14 }, [
        label('newMark', '新伙伴', { style: { size: 26, color: 0xfff2a6 } }),
        label('lb_caught', '', { style: { size: 30, outline: 3.4 } }),
        progressBar('shardBar', { size: [190, 32], fill: 'gold', textSize: 23, props: { isOverflow: true } }),
      ]),
      'CatchPlate',
      { newMark: 'Node', lb_caught: 'Label', shardBar: 'commonProgressBar' },
    ),
  );

/** The marshal on a pier, with the meadow in front of him. */
export const fishingScene = (): NodeSpec => {
  const sceneNodes = [
    sprite('horizon', uiPath('horizon'), { at: [0, 370] }),
    grassStrip(1),
    hidingDog('sp2', [-60, 0], 0.2, 90),
    grassStrip(2),
    hidingDog('sp3', [250, -60], 0.3, 70),
    grassStrip(3),
    sprite('light', uiPath('glow'), { at: [72, -20], opacity: 0 }),
    sprite('pier', uiPath('pier'), { at: [-244, -70] }),
    characterModel('sp1', 'summoner_marshal', { at: [-228, 36], scale: 0.53 }),
    sprite('rod', uiPath('rod'), { at: [-164, 84], anchor: [14 / 396, 30 / 376] }),
    sprite('grip', uiPath('grip'), { at: [-164, 84] }),
    sprite('cord', uiPath('line'), { anchor: [0.5, 1] }),
    // The bait is drawn behind the catches, so that the paws that hold the bait cover it.
    sprite('bait', uiPath('sausage')),
    catchFigure('catch1'),
    catchFigure('catch2'),
    node('spray', { at: [42, -130], components: [component('GrassSpray')] }, grassBlades),
    grassStrip(4),
    hidingDog('sp4', [-170, -270], 0.44, 50),
    hidingDog('sp5', [180, -290], 0.42, 60),
    grassStrip(5),
    catchPlate(),
  ];
  const rod = sceneNodes.find(({ name }) => name === 'rod')!;
  rod.children = [node('tip', { at: [370, 330] })];
  const scene = bindComponent(node('scene', {}, sceneNodes), 'FishingRod', {
    rod: 'Node',
    tip: 'Node',
    cord: 'Node',
    bait: 'Node',
  });
  return withComponents(
    scene,
    component('CatchAnimation', {
      fishingRod: componentRef('FishingRod', 'scene'),
      glow: { node: 'light' },
      grassSpray: componentRef('GrassSpray', 'spray'),
      catchPlate: componentRef('CatchPlate', 'plate'),
      figures: ['catch1', 'catch2'].map((name) => componentRef('CatchFigure', name)),
      hidingDogs: ['sp2', 'sp3', 'sp4', 'sp5'].map((name) => componentRef('HidingDog', name)),
    }),
  );
};
