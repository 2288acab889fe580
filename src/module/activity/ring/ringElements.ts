import { bindComponent, effect, hidden, itemCell, type NodeSpec, node, sprite } from '#component/kit';

/** A prize beside the track, with the frame and the flash that show when it is drawn. */
export const ringSlot = (at: [number, number], item: NodeSpec, frame: NodeSpec): NodeSpec =>
  bindComponent(
    node('luckyTableItem', { at }, [hidden(frame), item, hidden(effect('showSpine', 'ui_fcdc_02'))]),
    'LuckyTableItemComp',
    { showSpine: 'GameSpine', chooseFrame: 'GameSprite' },
    { item: { component: item.components![0].type as 'BaseItem', node: item.name } },
  );

export const cellSlot = ({ x, y }: { x: number; y: number }): NodeSpec =>
  ringSlot([x, y], itemCell('item', { width: 104 }), sprite('chooseFrame', 'item_frame/chosen'));
