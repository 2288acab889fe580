import { toyChooser } from './toyChooserParts';

export default toyChooser('toyMain/prefabs/view/toySelectView', 'ToyItemComp');
