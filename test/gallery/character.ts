import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { RoleSpine } from '#extension/component/RoleSpine';

/** Shows a character in the middle of the gallery. It repeats `action`, or just stands. */
export function showCharacter(id: string, action = ''): RoleSpine {
  const node = new Node('character');
  node.setSize(640, 460);
  node.setAnchor(0.5, 0);
  node.y = -230;
  engine.root.addChild(node);
  const role = node.addComponent(RoleSpine, { isShared: false });
  role.source = `model/${id}/${id}`;
  if (action) role.playAction(action);
  return role;
}
