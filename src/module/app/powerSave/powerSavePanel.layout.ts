import { layout, node } from '#component/kit';

export default layout('powerSave/prefabs/view/powerSavePanel', node('root'));
