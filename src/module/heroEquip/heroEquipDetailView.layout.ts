import {
  attrRow,
  column,
  ink,
  itemCell,
  label,
  layout,
  list,
  namePlate,
  node,
  richText,
  row,
  screen,
  tapLayer,
} from '#component/kit';

const width = 400;

const heading = (name: string, text: string) => label(name, text, { style: { size: 25, color: ink.stress } });

export default layout(
  'heroEquip/prefabs/heroEquipDetailView',
  screen([
    tapLayer('touchNode'),
    column('bigBgImg', { ground: 'panel/sheet', gap: 10, padding: [28, 26], align: 'start' }, [
      node('head', { size: [width, 116] }, [
        itemCell('equipItem', { at: [58 - width / 2, 0], props: { isShowNumLabel: false } }),
        namePlate('equipName', { at: [-70, 26], anchor: [0, 0.5], ground: 'panel/leather', style: { size: 26 } }),
        label('equipPlace', '', { at: [-66, -26], align: 'left', style: { size: 24, color: ink.soft } }),
        label('equipLevel', '', { at: [190, -26], align: 'right', style: { size: 26 } }),
      ]),
      heading('attr_heading', '【升级属性】'),
      list('attrs', { size: [width, 46], type: 'vertical', gap: 6, item: attrRow('attr', { size: [width, 46] }) }),
      column('suit', { gap: 8, align: 'start' }, [
        row('suit_heading', { size: [width, 36], gap: 6 }, [
          heading('suit_title', '【套装属性】'),
          label('suitNum', '', { style: { size: 25 } }),
        ]),
        richText('suitAttrs', width, { size: [width, 72] }),
      ]),
    ]),
  ]),
);
