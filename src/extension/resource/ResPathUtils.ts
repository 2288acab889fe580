/** Builds resource paths from fixed root folders, so that callers needn't know the folders. */
export class ResPathUtils {
  static readonly ViewPrefabPath = 'prefabs/view/';
  static readonly BgmPath = 'audio/bgm/';
  static readonly SoundPath = 'audio/sound/';

  static getPrefabPath = under('resources/prefabs/');
  static getConfigPath = under('resources/config/');
  static geDataPath = under('resources/data/');
  static getFontPath = under('resources/fonts/');
  static getShaderPath = under('resources/shaders/');
  static getSkillPath = under('resources/skills/');
  static getMaterialPath = under('resources/materials/');
  static getTexturePath = under('resources/ui/');
  static getCommonTexturePath = under('resources/ui/common/');
  static getStoriesPathPath = under('resources/stories/');
  static getBgmPath = under('resources/audio/bgm/');
  static getSoundPath = under('resources/audio/sound/');
  static getModelPath = under('model/');
  static getShuzhiPath = under('shuzhi/');
  static getActivityEntranceIconPath = under('ext_ui/activity/entranceIcon/');

  /** Returns the path of a character's skeleton, which is in a folder of the same name. */
  static getCharacterPath(id: string): string {
    return ResPathUtils.getModelPath(`${id}/${id}`);
  }

  /** Returns the path of an interface effect, which is in a folder of the same name. */
  static getNewUIEffectPath(name: string): string {
    return `resources/spine/newui/${name}/${name}`;
  }
}

function under(root: string): (name: string) => string {
  return (name) => root + name;
}
