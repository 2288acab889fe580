/*
 * Builds one artificial skeleton in code and draws two crowds of it, one whose characters animate
 * alone and one whose characters share animation frames. Both crowds hang under the engine's root
 * from the start, but are inactive except during their own runs. Each run steps the engine and
 * renders ten frames, so the results are divided by ten. No asset files are needed, because the
 * atlas is a short text and the texture is plain white.
 */
import { TextureAsset } from '#engine/assets/basicAssets';
import { engine } from '#engine/frame/Engine';
import { Container, Texture, WebGLRenderer } from '#engine/render/pixi';
import { Node } from '#engine/scene/Node';
import { Atlas } from '#engine/skeleton/read/Atlas';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';
import { SkeletonData } from '#engine/skeleton/SkeletonData';
import { limitRow, medianTimes } from './measure';

const CHARACTER_COUNT = 20;
const BONE_COUNT = 20;

/**
 * Creates a skeleton as complex as a hero's: every bone turns, moves and stretches along curves, and every fourth
 * picture is a deformable mesh.
 */
function createHeroSkeleton(): SkeletonData {
  const names = Array.from({ length: BONE_COUNT }, (_, i) => `limb${i}`);
  // Alternates between two values at the times 0, 0.25, 0.5, 0.75 and 1: with size 30 these are 1,
  // 31, 1, 31, 1. The first and last values match, so the loop has no jump.
  const createSwingKeyframes = (field: string, size: number) =>
    [0, 1, 2, 3, 4].map((k) => ({ time: k / 4, [field]: (k % 2) * size + 1, curve: 0.4, c3: 0.6 }));
  // The parent index forms a binary tree: `limb5` and `limb6` both hang on `limb2`, and `limb0` is
  // the root without a parent. Parents come before their children in the list.
  const json = {
    bones: names.map((name, i) => ({ name, x: 10, y: i, ...(i > 0 && { parent: names[(i - 1) >> 1] }) })),
    slots: names.map((name) => ({ name, bone: name, attachment: 'picture' })),
    skins: [
      {
        name: 'default',
        attachments: Object.fromEntries(names.map((name, i) => [name, { picture: i % 4 === 0 ? createMesh(i) : {} }])),
      },
    ],
    animations: {
      run: {
        bones: Object.fromEntries(
          names.map((name) => [
            name,
            {
              rotate: createSwingKeyframes('angle', 30),
              translate: createSwingKeyframes('x', 9),
              scale: createSwingKeyframes('y', 0.2),
            },
          ]),
        ),
      },
    },
  };
  const atlas = new Atlas('hero', 'page.png\nsize: 1, 1\npicture\nsize: 1, 1\norig: 40, 40');
  return new SkeletonData('hero', json, atlas, [new TextureAsset(Texture.WHITE.source)]);
}

/** Creates a mesh of 16 points, each moved by two bones. */
function createMesh(bone: number) {
  // Lays the points out as a 4 by 4 grid, row by row: point 6 is at column 2, row 1.
  const points = Array.from({ length: 16 }, (_, i) => [i % 4, i >> 2]);
  // Lists the top left point of each of the nine cells. 3 and 7 are missing, because the last
  // column has no cell to its right.
  const cellStarts = [0, 1, 2, 4, 5, 6, 8, 9, 10];
  // Cell 5 gives the triangles 5, 6, 10 and 5, 10, 9. Each vertex starts with its number of bones,
  // followed by bone index, x, y and weight for each one. The two weights of 0.5 add up to 1.
  return {
    type: 'mesh',
    uvs: points.flatMap(([x, y]) => [x / 3, y / 3]),
    triangles: cellStarts.flatMap((i) => [i, i + 1, i + 5, i, i + 5, i + 4]),
    vertices: points.flatMap(([x, y]) => [2, bone, x * 10, y * 10, 0.5, (bone + 1) % BONE_COUNT, x * 10, y * 10, 0.5]),
  };
}

export default async function measureSkeletons() {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, manageImports: false });
  const stage = new Container();
  stage.addChild(engine.root.view);
  const skeletonData = createHeroSkeleton();

  const createCrowd = (isShared: boolean) => {
    const parent = new Node('crowd');
    engine.root.addChild(parent);
    for (let i = 0; i < CHARACTER_COUNT; i++) {
      const node = new Node('hero');
      node.setPosition((i % 5) * 120 - 240, (i >> 2) * 200 - 400);
      parent.addChild(node);
      const skeleton = node.addComponent(SkeletonAnimation, { skeletonData, isShared });
      // Starts each character at a different point of the loop, so they do not all show the same
      // pose: character 5 begins at 0.25.
      skeleton.setAnimation(0, 'run', true).time = i / CHARACTER_COUNT;
    }
    // Keeps the crowd out of the other crowd's measurement until its own run switches it on.
    parent.active = false;
    return () => {
      parent.active = true;
      for (let frame = 0; frame < 10; frame++) {
        engine.step(1 / 60);
        renderer.render({ container: stage });
      }
      parent.active = false;
    };
  };
  const times = medianTimes({ alone: createCrowd(false), shared: createCrowd(true) });
  // Removes both crowds, because `engine.root` is shared and outlives this function.
  engine.root.destroyAllChildren();
  return [
    limitRow('a frame with 20 characters of 20 slots each', times.alone / 10, 1),
    limitRow('a frame with 20 characters that share their animation frames', times.shared / 10, 1),
  ];
}
