/** Colours of the common buttons. */
export enum BTN_COLOR {
  NONE,
  GREEN,
  YELLOW,
  GRAY,
  PURPLE,
  BLUE,
  SMALL_BROWN,
  SMALL_GREY,
  SMALL_GREEN,
  SMALL_RED,
  RED,
}
