/*
 * Lays out the panel that offers two ways out of the formation: a row with the hero's cell, name
 * and a tip above two option cards. The buttons, `heroItem`, `heroName` and `tips` need exactly
 * these names, because HeroChangePutDownPanel looks them up by name and fills in the hero and the
 * texts at run time.
 */
import {
  type ButtonSkin,
  button,
  columnWindow,
  frame,
  itemCell,
  label,
  layout,
  node,
  richText,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

/**
 * Width of the content: two cards of 278 plus the gap of 16 make 572.
 */
const WIDTH = 572;

interface PutDownOption {
  /**
   * Name of the button node, and prefix for the names of the card's other nodes.
   */
  button: string;
  skin: ButtonSkin;
  caption: string;
  picture: string;
  text: string;
}

/** Card of one of the ways in which a hero can leave the formation. A picture shows what happens to the hero. */
const optionCard = ({ button: name, skin, caption, picture, text }: PutDownOption) =>
  frame(`${name}_card`, 'panel/card', { size: [278, 316] }, [
    sprite(`${name}_picture`, picture, { at: [0, 88] }),
    label(`${name}_text`, text, { at: [0, -10], size: [236, 64], style: { size: 23, color: TEXT_COLORS.soft } }),
    button(name, caption, { at: [0, -96], size: [216, 84], skin }),
  ]);

export default layout(
  'hero/prefabs/heroChangePutDownPanel',
  columnWindow({ title: '换将', width: 652 }, [
    node('who', { size: [WIDTH, 126] }, [
      itemCell('heroItem', { at: [56 - WIDTH / 2, 0] }),
      label('heroName', '', { at: [132 - WIDTH / 2, 28], align: 'left', size: [WIDTH - 140, 44], style: { size: 30 } }),
      richText('tips', WIDTH - 140, { at: [132 - WIDTH / 2, -24], anchor: [0, 0.5] }),
    ]),
    row('ways', { gap: 16 }, [
      optionCard({
        button: 'putDownBtn',
        skin: 'green',
        caption: '下阵',
        picture: 'hero/ui/cushion',
        text: '回窝休息，也可以重生',
      }),
      optionCard({
        button: 'lossLessChangeBtn',
        skin: 'yellow',
        caption: '无损换将',
        picture: 'hero/ui/collar',
        text: '等级和位置交给同伴',
      }),
    ]),
  ]),
);
