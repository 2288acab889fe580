/*
 * Compares changing numbers in engine labels with the same work in PixiJS `BitmapText` and `Text`,
 * then checks how many texture uploads and draw calls the labels cause. The three cases share one
 * renderer, one layout and one sequence of numbers. The counters wrap the WebGL context and keep
 * running throughout, so they are set to 0 just before each counted stretch. The engine draws
 * through `engine.draw`, which is set at the start and cleared at the end.
 */
import { BitmapText, Container, Text, WebGLRenderer } from 'pixi.js';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { limitRow, medianTimes, ratioRow } from './measure';

const NUMBER_COUNT = 300;
const SAMPLE_TEXTS = ['攻击提升', '恭喜获得', '雷霆边牧', '竞技场', '首领战排名', '领取奖励', '中秋团圆礼', '全部属性'];
const FONT_SIZES = [20, 22, 25, 28, 32];
/**
 * Fills rows of eight from the top left: index 10 gives x -120 and y -530.
 */
const positionOf = (index: number): [x: number, y: number] => [
  (index % 8) * 80 - 280,
  Math.floor(index / 8) * 30 - 560,
];

/** Counts the draw calls and the texture uploads. */
function countDrawCalls(gl: WebGL2RenderingContext) {
  const callCounts = { draws: 0, uploads: 0 };
  // Keeps the original methods before they are replaced. They are called with `gl` as `this`,
  // because WebGL methods throw on any other receiver.
  const { drawElements, texImage2D, texSubImage2D } = gl;
  Object.assign(gl, {
    drawElements: (...all: Parameters<typeof drawElements>) => {
      callCounts.draws++;
      drawElements.apply(gl, all);
    },
    texImage2D: (...all: unknown[]) => {
      callCounts.uploads++;
      Reflect.apply(texImage2D, gl, all);
    },
    texSubImage2D: (...all: unknown[]) => {
      callCounts.uploads++;
      Reflect.apply(texSubImage2D, gl, all);
    },
  });
  // Returns the live object, not a snapshot: the caller resets its fields and reads them later.
  return callCounts;
}

export default async function measureTexts() {
  const renderer = new WebGLRenderer();
  // Uses a canvas so small that filling its pixels in software takes almost no time.
  await renderer.init({ width: 36, height: 64, manageImports: false });
  // Has to follow `init`, because the renderer gets its WebGL context there.
  const callCounts = countDrawCalls(renderer.gl);
  const stage = new Container();
  stage.addChild(engine.root.view);
  engine.draw = () => renderer.render({ container: stage });

  const parent = new Node('numbers');
  engine.root.addChild(parent);
  const labels = Array.from({ length: NUMBER_COUNT }, (_, i) => {
    const node = new Node();
    node.setPosition(...positionOf(i));
    parent.addChild(node);
    return node.addComponent(Label, { fontSize: 24 });
  });
  const [bitmapTexts, bitmapStage] = createPixiTexts(BitmapText);
  const [canvasTexts, canvasStage] = createPixiTexts(Text);

  let time = 0;
  // Stays between 10000 and 99999, so each number has five digits. Index 0 at time 1 gives 24729.
  // The shared `time` grows with each call, so the cases go on with one sequence.
  const createNextNumber = (index: number) => 10000 + ((index * 7919 + ++time * 104729) % 90000);
  const updateNumbers = () => {
    for (let i = 0; i < NUMBER_COUNT; i++) labels[i].showNumber(createNextNumber(i));
    engine.step(0.016);
  };
  // Runs for a while before measuring, like a game that has been open for some time.
  for (let i = 0; i < 300; i++) updateNumbers();
  // Holds the one RGBA pixel that is read back.
  const pixelBuffer = new Uint8Array(4);
  // `readPixels` waits until everything is drawn. Otherwise the drawing that one case has queued would slow down the
  // next case.
  const waitForGraphicsCard = () =>
    renderer.gl.readPixels(0, 0, 1, 1, renderer.gl.RGBA, renderer.gl.UNSIGNED_BYTE, pixelBuffer);
  const result = medianTimes({
    engine: updateNumbers,
    afterEngine: waitForGraphicsCard,
    bitmap: () => {
      for (let i = 0; i < NUMBER_COUNT; i++) bitmapTexts[i].text = String(createNextNumber(i));
      renderer.render({ container: bitmapStage });
    },
    afterBitmap: waitForGraphicsCard,
    canvas: () => {
      for (let i = 0; i < NUMBER_COUNT; i++) canvasTexts[i].text = String(createNextNumber(i));
      renderer.render({ container: canvasStage });
    },
    afterCanvas: waitForGraphicsCard,
  });
  // Discards the uploads from warming up and from the PixiJS cases. Only the next 20 frames of the
  // engine's labels count.
  callCounts.uploads = 0;
  for (let i = 0; i < 20; i++) updateNumbers();
  // Copies the count now, because the labels created below may upload textures too.
  const { uploads } = callCounts;
  // Removes the numbers, so that their drawing does not add to the draw calls counted for the
  // outlined labels.
  parent.destroy();

  for (let i = 0; i < 200; i++) {
    const node = new Node();
    node.setPosition(...positionOf(i));
    engine.root.addChild(node);
    // Eight texts and five sizes have no common divisor, so the first 40 labels already cover all
    // 40 combinations.
    const fontSize = FONT_SIZES[i % FONT_SIZES.length];
    node.addComponent(Label, {
      string: SAMPLE_TEXTS[i % SAMPLE_TEXTS.length],
      fontSize,
      outlineWidth: 4,
      outlineColor: 0x8a3d0c,
    });
  }
  // Lets the new labels prepare and draw themselves once. The counter is reset afterwards, so it
  // shows the draw calls of one settled frame.
  engine.step(0.016);
  callCounts.draws = 0;
  engine.step(0.016);
  const { draws } = callCounts;
  // Empties the scene and runs one more frame while drawing is still connected, and only then
  // detaches the renderer from the engine.
  engine.root.destroyAllChildren();
  engine.step(0.016);
  engine.draw = null;

  return [
    limitRow('300 numbers that change each frame', result.engine, 2),
    ratioRow('300 changing numbers, relative to PixiJS BitmapText', result.engine, result.bitmap, 0.25),
    ratioRow('300 changing numbers, relative to PixiJS Text', result.engine, result.canvas, 0.1),
    limitRow('texture uploads for 300 changing numbers in 20 frames', uploads, 0, 'uploads'),
    limitRow('200 outlined Chinese labels in 5 sizes', draws, 1, 'draws'),
  ];
}

/**
 * Uses the same positions and font size as the engine's labels, with a placeholder text that each
 * run replaces. The returned array has the order of the indices, so entry 10 stands where label 10
 * does.
 */
function createPixiTexts(TextClass: typeof Text | typeof BitmapText): [(Text | BitmapText)[], Container] {
  const stage = new Container();
  const pixiTexts = Array.from({ length: NUMBER_COUNT }, (_, i) => {
    const text = new TextClass({ text: '0', style: { fontFamily: 'Noto Sans CJK SC', fontSize: 24, fill: 0xffffff } });
    text.position.set(...positionOf(i));
    return stage.addChild(text);
  });
  return [pixiTexts, stage];
}
