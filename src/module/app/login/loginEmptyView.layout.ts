import { layout, node } from '#component/kit';

export default layout('login/prefabs/view/login/loginEmptyView', node('root'));
