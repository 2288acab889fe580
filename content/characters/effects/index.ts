/*
 * Gathers the finished effects into two lookup tables: one keyed by the full path of a skeleton,
 * the other by its plain name. Both are filled while the module loads, so each builder called in
 * them runs at import and its parts are then shared by whoever reads the entry. In the path table,
 * groups are spread in order, and a later entry replaces an earlier one with the same key. Number
 * suffixes in the names don't follow quality: `ui_wupinchuxian_04` has quality 2 and
 * `ui_wupinchuxian_01` has quality 6, so take the quality from the argument.
 */
import { alarm } from './alarm';
import { bathers } from './bath';
import { INTRODUCTION_DURATION, landingDust, watchingHeroes } from './bosses';
import { upgradeButtonGlow } from './buttons';
import { claimableCell, itemGlint, newItemCell } from './cells';
import { nextStarPulse, risingSleepLetters, starLightingUp } from './destiny';
import type { EffectPart } from './effect';
import { juiceSpray, swallowEffects } from './games';
import { lightRings } from './guide';
import { cameraFlashes } from './honor';
import { boilingBubbles } from './laboratory';
import { liveGiftEffects } from './liveGifts';
import { studioBackground } from './liveRoom';
import { lockBurst } from './locks';
import { catWithTrophy, confetti, defeat, victory } from './outcomes';
import { parcelEffects } from './parcels';
import { createPillowClash, pillowFightEffects } from './pillowFight';
import { potEffects } from './pot';
import { createStrengthChangeBackground } from './power';
import { bouncingPresents, presentBurst, presentGlow } from './presents';
import { engravingGlow, fallingStar } from './relics';
import { rewardBubbleEffects } from './rewardBubbles';
import { buttonPress, flyingDrops, flyingDropsWithBone, waterSplash } from './signIn';
import { stampEffect } from './stamp';
import { starburst } from './starburst';
import { createTurningRays, titleEffect } from './titles';
import { ignitionFlash, risingSparks } from './torches';
import { lampLighting, runnerEffects } from './training';

/**
 * Two entries share these words: `ui_BOSSlaixi_1_01` passes 1 as the last argument, while
 * `ui_bosslaixi_2_02` passes `INTRODUCTION_DURATION`, the same length that the landing dust and
 * watching heroes of `ui_bosslaixi_2_03` use. A change here affects both alarms. `as const` keeps
 * each entry a pair of text and number; without it, TypeScript would infer arrays that mix the two
 * types.
 */
const BOSS_ALARM = [
  ['BOSS', -144],
  ['来袭', 186],
] as const;
/**
 * Used only by `ui_fangyutai_1`, with 118 in place of the 128 that the boss alarms pass. Like the
 * words above, it must be initialised before the `EFFECTS` table, which reads it during loading.
 */
const TOWER_ALARM = [
  ['摧毁', -200],
  ['水晶塔', 130],
] as const;

/**
 * Puts the folder in front of each name and leaves the parts as they are: `ui_zhibojian_1` becomes
 * `activity/ui/liveStreaming_act/spine/ui_zhibojian_1`. The live stream effects can therefore be
 * keyed by file name alone, while `EFFECTS_BY_PATH` still receives full paths. It has to stay
 * above that table, because the table calls it while the module loads.
 */
const addLiveStreamFolder = (effects: Record<string, EffectPart[]>) =>
  Object.fromEntries(
    Object.entries(effects).map(([name, pieces]) => [`activity/ui/liveStreaming_act/spine/${name}`, pieces]),
  );

/**
 * Effects whose skeletons aren't in the common folder. The key is the path of the skeleton. Each skeleton has one
 * animation with the name of its file.
 */
export const EFFECTS_BY_PATH: Record<string, EffectPart[]> = {
  ...parcelEffects(),
  ...potEffects(),
  ...rewardBubbleEffects(),
  ...runnerEffects(),
  ...swallowEffects(),
  'activity/spine/ui_daxigua_1': juiceSpray(),
  ...pillowFightEffects(),
  'hangup/spine/ui_guajijiangli': bathers(),
  'guild/spine/ui_jinengshengji/ui_jinengshengji': lampLighting(),
  'activity/ui/123/spine/ui_shengjila': titleEffect('升级啦', 120),
  'activity/ui/123/spine/ui_jiesuo': lockBurst(),
  ...addLiveStreamFolder({ ui_zhibojian_1: studioBackground(), ...liveGiftEffects() }),
};

/** Effects of the user interface. The key is the name of both the skeleton and its only animation. */
export const EFFECTS: Record<string, EffectPart[]> = {
  ui_wupinkuang: claimableCell(),
  ui_kejinjie: upgradeButtonGlow(),
  common_zhiyinquan: lightRings(),

  ui_gongxihuode_1_01: titleEffect('恭喜获得', 112),
  ui_gongxihuode_1_02: createTurningRays(300),
  ui_shengji_1_01: titleEffect('升级', 150),
  ui_shengji_1_02: createTurningRays(300),
  ui_shengjiechenggong: titleEffect('升阶成功', 112),
  ui_shengxingchenggong_01: starburst(),
  ui_shengxingchenggong_02: titleEffect('升星成功', 112),
  ui_juexingchenggong: titleEffect('觉醒成功', 112),
  ui_shengxingchenggong_03: createTurningRays(300),
  ui_huodexinwujiang: titleEffect('获得新武将', 112),
  ui_huodexinpifu: titleEffect('获得新皮肤', 112),
  ui_zhuabuchenggong_01: titleEffect('抓捕成功', 124),
  ui_zhuabuchenggong_02: createTurningRays(300),
  ui_dagongwancheng_01: titleEffect('打工完成', 112),
  ui_dagongwancheng_02: createTurningRays(290),
  ui_hdxwj_1_01: titleEffect('获得新玩具', 112),
  ui_xinjilu_01: titleEffect('新纪录', 140),
  ui_xinjilu_02: createTurningRays(300),
  ui_hdxsb_01: titleEffect('获得新神器', 112),
  ui_hdxsb_02: createTurningRays(300),
  ui_jiangliyulan_1_01: titleEffect('奖励预览', 84),
  ui_jiangliyulan_1_02: createTurningRays(240),

  ui_zhanlitisheng_1_02: createStrengthChangeBackground(),

  ui_wsjnanguajijiangli_1: boilingBubbles(),

  ui_huoba_01: risingSparks(),
  ui_huoba_02: ignitionFlash(),

  ui_shengxing: fallingStar(),
  ui_keyincitiao_huang: engravingGlow(),

  ui_tianming_xuanzhong: nextStarPulse(),
  ui_tianming_jihuo: starLightingUp(),
  ui_tianming_mengyou: risingSleepLetters(),

  ui_gongxi: titleEffect('恭喜', 150),
  ui_jiayou: titleEffect('加油', 150),
  ui_tiaozhanchenggong_01: victory(),
  ui_tiaozhanchenggong_02: confetti(),
  ui_tiaozhanshibai_1: defeat(),
  ui_tiaozhanshibai_2: catWithTrophy(),
  ui_shengli_1_01: victory(),
  ui_shengli_1_02: confetti(),
  ui_tiaozhanchenggong_03: titleEffect('挑战成功', 104),
  ui_tiaozhanchenggong_04: createTurningRays(290, ['#FFF6C4', '#FFE9A0']),
  ui_tiaozhanchenggong_05: bouncingPresents(),
  ui_Xbosstz_jiangli_01: presentGlow(),
  ui_Xbosstz_jiangli_02: presentBurst(),
  ui_tongguanla_1_01: stampEffect(),
  ui_BOSSlaixi_1_01: alarm(BOSS_ALARM, 128, 1),
  ui_fangyutai_1: alarm(TOWER_ALARM, 118, 1),
  ui_bosslaixi_2_01: createTurningRays(290, ['#FFF6C4', '#FFE9A0']),
  ui_bosslaixi_2_02: alarm(BOSS_ALARM, 128, INTRODUCTION_DURATION),
  ui_bosslaixi_2_03: [...landingDust(), ...watchingHeroes()],

  ui_bisaikaishi_01: createPillowClash(),
  ui_bisaikaishi_02: createTurningRays(300),

  ui_lianmengqiandao_01: buttonPress(),
  ui_lianmengqiandao_02: flyingDrops(),
  ui_lianmengqiandao_03: flyingDropsWithBone(),
  ui_lianmengqiandao_04: waterSplash(),

  ui_wupinchuxian_04: newItemCell(2),
  ui_wupinchuxian_03: newItemCell(3),
  ui_wupinchuxian_05: newItemCell(4),
  ui_wupinchuxian_02: newItemCell(5),
  ui_wupinchuxian_01: newItemCell(6),
  ui_wupinchuxian_06: newItemCell(7),

  ui_wupinsaoguang_04: itemGlint(2),
  ui_wupinsaoguang_03: itemGlint(3),
  ui_wupinsaoguang_05: itemGlint(4),
  ui_wupinsaoguang_02: itemGlint(5),
  ui_wupinsaoguang_01: itemGlint(6),
  ui_wupinsaoguang_06: itemGlint(7),
  ui_juexing: itemGlint(7),

  ui_fcdc_02: newItemCell(6),

  common_xuanshangmilingtz: cameraFlashes(),
  common_xuanshangmilinggjbx: createTurningRays(130, ['#FFF6C4', '#FFE27A']),
};
