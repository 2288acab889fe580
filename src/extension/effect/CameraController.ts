import { RefClass } from '#engine/base/ClassUtils';
import { Camera } from '#engine/camera/Camera';
import { BaseComponent } from '../component/BaseComponent';
import { shake } from './shake';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CameraController: CameraController;
  }
}

/** Shakes the `Camera` component of its node, for example during a battle. */
@RefClass
export class CameraController extends BaseComponent {
  static override readonly requires = [Camera];

  /** See `shake` for the meaning of the parameters. */
  shakeCamera(seconds: number, amplitude: number, count: number, damping: number): void {
    const camera = this.getComponent(Camera);
    if (camera) shake(camera, moveCamera, seconds, amplitude, count, damping).start();
  }
}

const moveCamera = (camera: Camera, dx: number, dy: number): void => {
  camera.offsetX += dx;
  camera.offsetY += dy;
};
