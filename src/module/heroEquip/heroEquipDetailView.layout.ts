import {
  attrRow,
  BALANCED_CELL_WIDTH,
  balancingPupCard,
  balancingPupHeader,
  button,
  column,
  itemCell,
  label,
  layout,
  list,
  namePlate,
  richText,
  row,
  screen,
  TEXT_COLORS,
  tapLayer,
} from '#component/kit';

const WIDTH = 460;

const heading = (name: string, text: string) => label(name, text, { style: { size: 25, color: TEXT_COLORS.stress } });

export default layout(
  'heroEquip/prefabs/heroEquipDetailView',
  screen([
    tapLayer('touchNode'),
    balancingPupCard(
      'bigBgImg',
      column('card', { background: 'panel/sheet', gap: 10, padding: [28, 28], align: 'start' }, [
        balancingPupHeader(
          'head',
          WIDTH,
          itemCell('equipItem', { width: BALANCED_CELL_WIDTH, props: { isShowNumLabel: false } }),
          [
            namePlate('equipName', { background: 'panel/leather', style: { size: 26 } }),
            row('facts', { gap: 20, size: [100, 30] }, [
              label('equipPlace', '', { style: { size: 24, color: TEXT_COLORS.soft } }),
              label('equipLevel', '', { style: { size: 24 } }),
            ]),
            heading('attr_heading', '【升级属性】'),
          ],
        ),
        list('attrs', { size: [WIDTH, 46], type: 'vertical', gap: 6, item: attrRow('attr', { size: [WIDTH, 46] }) }),
        column('suit', { gap: 8, align: 'start' }, [
          row('suit_heading', { size: [WIDTH, 50], gap: 6 }, [
            heading('suit_title', '【套装属性】'),
            label('suitNum', '', { style: { size: 25 } }),
            button('btn_suits', '全部', { size: [108, 50], skin: 'blue' }),
          ]),
          richText('suitAttrs', WIDTH, { size: [WIDTH, 72] }),
        ]),
      ]),
    ),
  ]),
);
