import { AudioConfig } from '#define/AudioConfig';
import { setTimeScale } from '#rules/battle/nodes/scene';
import { parallel, sequence } from '#rules/behaviorTree/nodes/composites';
import { delay, syncRun } from '#rules/behaviorTree/nodes/decorators';
import { wait } from '#rules/behaviorTree/nodes/wait';
import { followRole, moveCamera, shakeCamera, stopFollowing, zoomCamera } from '#rules/story/nodes/cameras';
import { fullBlack } from '#rules/story/nodes/curtain';
import { Script } from './script';

/** The first story: the dogs set out from their village, a little sooner than planned. */
const storyScript = new Script(10001);
const shiba = storyScript.addActor({ name: '小柴', characterId: 'shiba_flame', voice: AudioConfig.Bark });
const corgi = storyScript.addActor({ name: '柯基新兵', characterId: 'corgi_rookie', voice: AudioConfig.SmallBark });
const husky = storyScript.addActor({
  name: '拆家二哈',
  characterId: 'husky_wrecker',
  voice: AudioConfig.BigBark,
  isRight: true,
});
const cat = storyScript.addActor({ name: '大盗猫', characterId: 'foe_cat', voice: AudioConfig.Refuse, isRight: true });
const [redKennel, blueKennel, stump, bone, signpost] = ['kennel_red', 'kennel_blue', 'stump', 'bone', 'signpost'].map(
  (name) => storyScript.addObject(name),
);

/** Horizontal position where the path from the village meets the road to the castle. */
const CROSSROADS_X = 1900;

const openingTalk = sequence(
  shiba.says('从今天起，\n我们要去当将军！', 'QZ'),
  corgi.says('报告！\n我连午睡都取消了！'),
  husky.says('将军……好吃吗？'),
  corgi.turnsAround(),
  corgi.shouts('……'),
  corgi.turnsAround(),
  shiba.asks(
    '当将军，\n最要紧的是什么？',
    ['勇气！', corgi.says('勇气我有！\n就是腿短，装不下。')],
    ['饭量！', husky.says('那我现在\n就是大元帅了！', 'QZ')],
  ),
);

const theftScene = sequence(
  fullBlack({ From: 0, To: 1, Duration: 0.12 }),
  husky.says('咦？谁把天关了？'),
  cat.appearsAt([15, -50]),
  bone.appearsAt([15, -51]),
  moveCamera({ To: [40, 0], Duration: 0 }),
  zoomCamera({ Scale: 1.9, Duration: 0 }),
  fullBlack({ From: 1, To: 0, Duration: 0.12 }),
  shakeCamera({ Shake: [0.3, 10, 3, 1] }),
  cat.says('喵哈哈！\n传家金骨头归我啦！', 'QZ'),
  parallel(zoomCamera({ Scale: 1.3, Duration: 0.3 }), moveCamera({ To: [0, 0], Duration: 0.3 })),
  setTimeScale({ Scale: 0.4 }),
  parallel(cat.runsTo([480, -50], 520), bone.runsTo([480, -51], 520), shiba.shouts('不——要——啊——', 1)),
  setTimeScale({ Scale: 1 }),
  cat.leaves(),
  bone.leaves(),
);

const chaseScene = sequence(
  husky.says('我这根不算吗？'),
  corgi.says('那是你啃剩的！'),
  shiba.says('全军听令——追！', 'GJ'),
  followRole({ Role: shiba.role }),
  // The husky runs the wrong way first, and catches up with the others later.
  syncRun({
    Child: sequence(
      husky.runsTo([-420, -60], 420),
      husky.setVisible(false),
      husky.appearsAt([900, -90]),
      husky.setVisible(true),
      delay({ Delay: 0.5, Child: husky.runsTo([CROSSROADS_X - 95, -120], 520) }),
    ),
  }),
  parallel(
    shiba.runsTo([CROSSROADS_X, -30], 470),
    corgi.runsTo([CROSSROADS_X - 190, 0], 450),
    delay({ Delay: 1.4, Child: corgi.shouts('腿短的先跑！', 1.4) }),
  ),
  stopFollowing({}),
  moveCamera({ To: [CROSSROADS_X - 60, 0], Duration: 0.4 }),
);

const oathScene = sequence(
  corgi.says('脚印通向将军城堡！'),
  shiba.says('当上将军，夺回骨头！', 'QZ'),
  zoomCamera({ Scale: 1.45, Duration: 0.5 }),
  shiba.performs('QZ'),
  corgi.performs('QZ'),
  husky.performs('QZ'),
  parallel(
    shiba.shouts('汪！', 1.6),
    delay({ Delay: 0.2, Child: corgi.shouts('汪！', 1.4) }),
    delay({ Delay: 0.4, Child: husky.shouts('开饭！', 1.4) }),
  ),
);

export default {
  script: storyScript,
  tree: sequence(
    storyScript.openingScene(
      '序章',
      '会飞的金骨头',
      'meadow',
      redKennel.entersAt([-205, 95]),
      blueKennel.entersAt([215, 100]),
      stump.entersAt([15, 10]),
      bone.entersAt([15, 9]),
      signpost.entersAt([CROSSROADS_X + 140, 50]),
      shiba.entersAt([-95, -50]),
      corgi.entersAt([-205, -10]),
      husky.entersAt([165, -60], true),
      zoomCamera({ Scale: 1.15, Duration: 0 }),
      // The cat waits outside the picture until it steals the bone.
      cat.entersAt([900, -50], true),
    ),
    zoomCamera({ Scale: 1.3, Duration: 0.6 }),
    openingTalk,
    theftScene,
    wait({ Duration: 0.2 }),
    chaseScene,
    oathScene,
    storyScript.endingScene(),
  ),
};
