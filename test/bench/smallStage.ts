import '#component/register';
import { assets } from '#engine/assets/AssetStore';
import { WebFiles } from '#engine/assets/Files';
import { Screen } from '#engine/render/Screen';
import { loadTables } from '../gallery/tables';
import { openStage } from '../harness/stage';

/** A page on which views can open, so small that filling pixels in software doesn't count. */
export async function openSmallStage(): Promise<void> {
  const screen = new Screen(document.body.appendChild(document.createElement('canvas')), 0.05);
  await screen.open();
  assets.files = new WebFiles('/content/');
  await loadTables();
  openStage();
}
