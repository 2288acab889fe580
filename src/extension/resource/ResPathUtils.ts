/** Builds resource paths from fixed root folders, so that callers needn't know the folders. */
export class ResPathUtils {
  static readonly ViewPrefabPath = 'prefabs/view/';
  static readonly BgmPath = 'audio/bgm/';
  static readonly SoundPath = 'audio/sound/';

  static getPrefabPath = createPathBuilder('resources/prefabs/');
  static getConfigPath = createPathBuilder('resources/config/');
  static geDataPath = createPathBuilder('resources/data/');
  static getFontPath = createPathBuilder('resources/fonts/');
  static getShaderPath = createPathBuilder('resources/shaders/');
  static getSkillPath = createPathBuilder('resources/skills/');
  static getMaterialPath = createPathBuilder('resources/materials/');
  static getTexturePath = createPathBuilder('resources/ui/');
  static getCommonTexturePath = createPathBuilder('resources/ui/common/');
  static getStoriesPathPath = createPathBuilder('resources/stories/');
  static getBgmPath = createPathBuilder('resources/audio/bgm/');
  static getSoundPath = createPathBuilder('resources/audio/sound/');
  static getModelPath = createPathBuilder('model/');
  static getShuzhiPath = createPathBuilder('shuzhi/');
  static getActivityEntranceIconPath = createPathBuilder('ext_ui/activity/entranceIcon/');

  /** Returns the path of a character's skeleton. The skeleton's folder and file have the same name. */
  static getCharacterPath(id: string): string {
    return ResPathUtils.getModelPath(`${id}/${id}`);
  }

  /** Returns the path of a user interface effect. The effect's folder and file have the same name. */
  static getNewUIEffectPath(name: string): string {
    return `resources/spine/newui/${name}/${name}`;
  }
}

function createPathBuilder(root: string): (name: string) => string {
  return (name) => root + name;
}
