import { effect, hidden, itemCell, node, sprite, type Tree, wired } from '#component/kit';

/** A prize beside the track, with the frame and the flash that show when it is drawn. */
export const ringSlot = (at: [number, number], item: Tree, frame: Tree): Tree =>
  wired(
    node('luckyTableItem', { at }, [hidden(frame), item, hidden(effect('showSpine', 'ui_fcdc_02'))]),
    'LuckyTableItemComp',
    { showSpine: 'GameSpine', chooseFrame: 'GameSprite' },
    { item: { part: item.parts![0].type as 'BaseItem', node: item.name } },
  );

export const cellSlot = ({ x, y }: { x: number; y: number }): Tree =>
  ringSlot([x, y], itemCell('item', { width: 104 }), sprite('chooseFrame', 'item_frame/chosen'));
