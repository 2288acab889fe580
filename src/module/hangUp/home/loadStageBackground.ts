import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { TimeMgr } from '#extension/time/TimeMgr';
import { getBackgroundPictures } from '../../common/field/backgroundLayers';
import { HangUpModule } from '../HangUpModule';
import { getStageBackground } from '../rounds';

/** Seconds after which the home screen opens even if the pictures haven't loaded. */
const LOADING_TIMEOUT = 3;

/**
 * Loads the background pictures of the current stage, so that the home screen never opens with another background.
 * Calls `onLoaded` once. The returned function cancels this call.
 */
export function loadStageBackground(onLoaded: () => void): () => void {
  const resources = ResourceManager.sInstance;
  const background = getStageBackground(HangUpModule.Ins.challengeInfo?.sectionId ?? 0);
  const stopLoading = () => {
    TimeMgr.Ins.remove(timer);
    resources.stopLoad(loadId);
  };
  const finish = () => {
    stopLoading();
    onLoaded();
  };
  const timer = TimeMgr.Ins.callLater(LOADING_TIMEOUT, finish);
  const loadId = resources.loadList(background ? getBackgroundPictures(background) : [], SpriteFrame, finish);
  return stopLoading;
}
