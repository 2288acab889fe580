import { NoticeMgr } from '#core/notice/NoticeMgr';
import type { Asset } from '#engine/assets/Asset';
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { type Class, ClassUtils } from '#engine/base/ClassUtils';
import { Prefab } from '#engine/layout/Prefab';
import { Material } from '#engine/render/Material';
import { SkeletonData } from '#engine/skeleton/SkeletonData';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { View } from '#extension/view/View';
import { menuStates } from '../../common/menuStates';
import { MainBtnConfig } from './MainBtnConfig';

/** It lies on the page that nearly all screens need. */
const commonPicture = 'resources/ui/common/btn/back';
/** One of each page on which common things lie: data puts them onto many screens. */
const things = ['shuzhi/gold', 'shuzhi/gift'];
/** What is locked or claimed would be seen in its own colours first. */
const materials = ['2d-gray-sprite', 'gray-spine', '2d-black-sprite', 'black-spine'];
/** What players open first. */
const firstViews = [
  ...['MailMainPanel', 'BagView', 'PlayerInfoPanel', 'CommonRewardView'],
  ...['HeroMainView', 'HeroQuickTrainView', 'HeroUpLevelSubView', 'SummonerMainPanel', 'HeroFormationView'],
  ...['HeroEquipMainView', 'HeroEquipSubView'],
];
/** The big word of joy with the light behind it, and the plate for a stronger pack. */
const firstEffects = ['ui_gongxihuode_1_01', 'ui_gongxihuode_1_02', 'ui_zhanlitisheng_1_02'];

/**
 * Loads quietly, one after another, what the player will soon ask for, so that it opens at the first tap: first what red dots
 * point at. It stays until the result is called.
 */
export function loadAhead(): () => void {
  const resources = ResourceManager.sInstance;
  const held: Asset[] = [];
  let loadId = 0;
  let isOver = false;
  const load = (path: string, type: Class<Asset>) =>
    new Promise<void>((done) => {
      if (isOver) return;
      loadId = resources.load(path, type, (_, asset) => {
        if (asset && !isOver) {
          resources.cacheAsset(asset);
          held.push(asset);
        }
        done();
      });
    });
  const loadView = async (name: string) => {
    const type = await ClassUtils.load(name);
    if (type.prototype instanceof View) await load((new type() as View).skinName, Prefab);
  };
  const loadAll = async () => {
    // All screens come with the first one. By then the red dots are lit.
    await ClassUtils.load(firstViews[0]);
    await load(commonPicture, SpriteFrame);
    for (const name of pointedAt()) await loadView(name);
    for (const path of things) await load(path, SpriteFrame);
    for (const name of materials) await load(ResPathUtils.getMaterialPath(name), Material);
    for (const name of firstViews) await loadView(name);
    for (const name of firstEffects) await load(ResPathUtils.getNewUIEffectPath(name), SkeletonData);
  };
  // Whoever opens a screen asks for it again, and hears of a failure.
  loadAll().catch(() => {});
  return () => {
    isOver = true;
    resources.stopLoad(loadId);
    resources.uncacheAsset(held);
  };
}

/** The views behind the red dots that the player sees at home. */
function pointedAt(): string[] {
  const buttons = Object.entries(MainBtnConfig.BTN_CONFIG).filter(([id]) => MainBtnConfig.isShown(id));
  const ways = [
    ...buttons.map(([, { target, noticeType }]) => ({ target, notice: noticeType })),
    ...menuStates.filter((state) => !state.isLock()).map(({ viewName, notice }) => ({ target: viewName, notice })),
  ];
  return ways.flatMap(({ target, notice }) =>
    typeof target === 'string' && notice && NoticeMgr.Ins.isLit(notice) ? [target] : [],
  );
}
