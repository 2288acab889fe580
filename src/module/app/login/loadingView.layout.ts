import { label, layout, pinned, screen } from '#component/kit';
import { aboveHomeBar, healthNotice, loadingBar, loginBackground } from './loginScene';

export default layout(
  'login/prefabs/view/login/loadingView',
  screen(
    aboveHomeBar([
      ...loginBackground(),
      healthNotice(),
      loadingBar(520),
      pinned(
        label('lb_goOn', '页面还在路上，点击屏幕可以先回去', { style: { size: 26, color: 0xffffff, outline: 3.5 } }),
        { top: 150 },
      ),
    ]),
  ),
);
