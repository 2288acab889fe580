/** Builds resource paths from fixed root folders, so that callers needn't know the folders. */
export class ResPathUtils {
  static readonly ViewPrefabPath = 'prefabs/view/';
  static readonly BgmPath = 'audio/bgm/';
  static readonly SoundPath = 'audio/sound/';

  static getPrefabPath = pathBuilder('resources/prefabs/');
  static getConfigPath = pathBuilder('resources/config/');
  static geDataPath = pathBuilder('resources/data/');
  static getFontPath = pathBuilder('resources/fonts/');
  static getShaderPath = pathBuilder('resources/shaders/');
  static getSkillPath = pathBuilder('resources/skills/');
  static getMaterialPath = pathBuilder('resources/materials/');
  static getTexturePath = pathBuilder('resources/ui/');
  static getCommonTexturePath = pathBuilder('resources/ui/common/');
  static getStoriesPathPath = pathBuilder('resources/stories/');
  static getBgmPath = pathBuilder('resources/audio/bgm/');
  static getSoundPath = pathBuilder('resources/audio/sound/');
  static getModelPath = pathBuilder('model/');
  static getShuzhiPath = pathBuilder('shuzhi/');
  static getActivityEntranceIconPath = pathBuilder('ext_ui/activity/entranceIcon/');

  /** Returns the path of a character's skeleton, which is in a folder of the same name. */
  static getCharacterPath(id: string): string {
    return ResPathUtils.getModelPath(`${id}/${id}`);
  }

  /** Returns the path of an interface effect, which is in a folder of the same name. */
  static getNewUIEffectPath(name: string): string {
    return `resources/spine/newui/${name}/${name}`;
  }
}

function pathBuilder(root: string): (name: string) => string {
  return (name) => root + name;
}
