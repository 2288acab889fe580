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

/** A picture of the atlas page that nearly all screens need. */
const COMMON_PICTURE_PATH = 'resources/ui/common/btn/back';
/** One picture of each atlas page with common items, which can appear on many screens. */
const ITEM_PICTURE_PATHS = ['shuzhi/gold', 'shuzhi/gift'];
/**
 * Materials that draw locked and claimed things in grey or black. If they loaded later, these things would first appear
 * in full colour.
 */
const COLOR_MATERIALS = ['2d-gray-sprite', 'gray-spine', '2d-black-sprite', 'black-spine'];
/** Views that players open first. */
const FIRST_VIEWS = [
  ...['MailMainPanel', 'BagView', 'PlayerInfoPanel', 'CommonRewardView'],
  ...['HeroMainView', 'HeroQuickTrainView', 'HeroUpLevelSubView', 'SummonerMainPanel', 'HeroFormationView'],
  ...['HeroEquipMainView', 'HeroEquipSubView'],
];
/**
 * Effects that players see first: the title of a reward with the light behind it, and the plate for increased strength.
 */
const FIRST_EFFECTS = ['ui_gongxihuode_1_01', 'ui_gongxihuode_1_02', 'ui_zhanlitisheng_1_02'];

/**
 * Preloads assets that the player will soon need, one after another, so that views open at the first tap. Views with
 * red dots come first. The returned function stops the preloading and releases the assets.
 */
export function preloadScreens(): () => void {
  const resources = ResourceManager.sInstance;
  const loadedAssets: Asset[] = [];
  let loadId = 0;
  let isStopped = false;
  const load = (path: string, type: Class<Asset>) =>
    new Promise<void>((done) => {
      if (isStopped) return;
      loadId = resources.load(path, type, (_, asset) => {
        if (asset && !isStopped) {
          resources.cacheAsset(asset);
          loadedAssets.push(asset);
        }
        done();
      });
    });
  const loadView = async (name: string) => {
    const type = await ClassUtils.load(name);
    if (type.prototype instanceof View) await load((new type() as View).skinName, Prefab);
  };
  const loadAll = async () => {
    // Loads the code of all screens first, because the red dots are only up to date afterwards.
    await ClassUtils.load(FIRST_VIEWS[0]);
    await load(COMMON_PICTURE_PATH, SpriteFrame);
    for (const name of listViewsWithRedDot()) await loadView(name);
    for (const path of ITEM_PICTURE_PATHS) await load(path, SpriteFrame);
    for (const name of COLOR_MATERIALS) await load(ResPathUtils.getMaterialPath(name), Material);
    for (const name of FIRST_VIEWS) await loadView(name);
    for (const name of FIRST_EFFECTS) await load(ResPathUtils.getNewUIEffectPath(name), SkeletonData);
  };
  // Ignores errors, because opening a screen loads its assets again and reports a failure.
  loadAll().catch(() => {});
  return () => {
    isStopped = true;
    resources.stopLoad(loadId);
    resources.uncacheAsset(loadedAssets);
  };
}

/** Names of the views behind the red dots on the home screen. */
function listViewsWithRedDot(): string[] {
  const buttons = Object.entries(MainBtnConfig.BTN_CONFIG).filter(([id]) => MainBtnConfig.isShown(id));
  const entrances = [
    ...buttons.map(([, { target, noticeType }]) => ({ target, notice: noticeType })),
    ...menuStates.filter((state) => !state.isLock()).map(({ viewName, notice }) => ({ target: viewName, notice })),
  ];
  return entrances.flatMap(({ target, notice }) =>
    typeof target === 'string' && notice && NoticeMgr.Ins.hasRedDot(notice) ? [target] : [],
  );
}
