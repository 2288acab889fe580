import {
  bindComponent,
  button,
  column,
  component,
  componentRef,
  frame,
  hidden,
  label,
  type NodeSpec,
  node,
  nodeRef,
  renderedBy,
  richText,
  row,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

export const uiPath = (name: string): string => `chat/ui/${name}`;

const senderName = (isOwn: boolean): NodeSpec => {
  const style = { size: 24, outline: 3.2, color: isOwn ? TEXT_COLORS.number : TEXT_COLORS.lightSoft };
  const badge = row('server', { background: 'pill/blue', size: [0, 34], padding: [12, 0] }, [
    label('lb_server', '', { style: { size: 20, color: 0xffffff, outline: 2.4 } }),
  ]);
  return row('who', { size: [0, 36], gap: 8 }, [badge, label('lb_name', '', { style })]);
};

const speechBubble = (isOwn: boolean, canReport: boolean): NodeSpec => {
  const [paddingLeft, paddingRight] = isOwn ? [20, 38] : [38, 20];
  return withComponents(
    frame('img_bg', uiPath(isOwn ? 'speech_self' : 'speech_other'), { size: [120, 64] }, [
      richText('rt_content', 400, { style: { isNarrow: true, fontSize: 25, lineHeight: 34 } }),
    ]),
    ...(canReport ? [component('GameButton', { Scale: false })] : []),
    component('Arrangement', {
      type: 'vertical',
      resizeMode: 'both',
      align: 'center',
      paddingLeft,
      paddingRight,
      paddingTop: 11,
      paddingBottom: 19,
    }),
  );
};

/** Window from which the sender of a message leans out. A tap on the head opens the player's info. */
const senderWindow = (isOwn: boolean, canReport: boolean): NodeSpec => {
  const shutter = (name: string, side: 1 | -1): NodeSpec =>
    sprite(name, uiPath('shutter0'), { at: [side * 62, 8], anchor: [side < 0 ? 1 : 0, 0.5] });
  const head = node('btn_head', { size: [128, 128], anchor: [0.5, 0], components: [component('GameButton')] }, [
    sprite('img_avatar', '', { at: [0, 64], size: [128, 128] }),
    sprite('paws', uiPath('paws'), { at: [0, 2] }),
  ]);
  const headNode = renderedBy(
    node('head', { at: [0, -48], size: [128, 128], anchor: [0.5, 0] }, [head]),
    'PlayerHeadDataComponent',
    { img_avatar: 'avatar' },
    { button: componentRef('GameButton', 'btn_head') },
  );
  return bindComponent(
    node('window', { size: [198, 142] }, [
      sprite('light', uiPath('light')),
      sprite('pane', uiPath('pane'), { at: [0, 8] }),
      sprite('sill', uiPath('sill'), { at: [0, -56] }),
      headNode,
      shutter('shutter_left', -1),
      shutter('shutter_right', 1),
      ...(canReport
        ? [hidden(button('btn_jubao', '举报', { at: [isOwn ? -53 : 53, -50], size: [92, 50], skin: 'red' }))]
        : []),
    ]),
    'SenderWindow',
    { light: 'Node', head: 'Node', shutter_left: 'Node', shutter_right: 'Node' },
  );
};

/** Default list width in pixels. `ChatDataComponent` limits the width of its texts for this list width. */
const DEFAULT_WIDTH = 700;

const playerMessage = (isOwn: boolean, width: number, canReport: boolean): NodeSpec => {
  const side = isOwn ? 1 : 0;
  const texts = column('texts', { gap: 6, padding: [0, 4], fitsChildren: true, align: isOwn ? 'end' : 'start' }, [
    senderName(isOwn),
    speechBubble(isOwn, canReport),
  ]);
  const placement = { at: [(side - 0.5) * width, 0] as [number, number], anchor: [side, 1] as [number, number] };
  const children = isOwn ? [texts, senderWindow(isOwn, canReport)] : [senderWindow(isOwn, canReport), texts];
  return row(isOwn ? 'gp_self' : 'gp_other', { ...placement, fitsChildren: true, align: 'start' }, children);
};

const WINDOW_METHODS = { head: 'playerHeadData', shutter_left: 'shutter', shutter_right: 'shutter' } as const;
const REPORT_METHODS = { img_bg: 'switchReport', btn_jubao: 'report' } as const;

const systemMessage = (width: number): NodeSpec => {
  const style = { fontSize: 23, lineHeight: 32, color: TEXT_COLORS.light };
  const textWidth = 600 - Math.max(0, DEFAULT_WIDTH - width);
  const margin = (width - textWidth - 64) / 2;
  return row(
    'gp_system',
    { background: uiPath('ledge'), anchor: [0.5, 1], padding: [margin, 7], gap: 8, fitsChildren: true },
    [sprite('loudspeaker', uiPath('loudspeaker')), richText('rt_content', textWidth, { style })],
  );
};

const timeRow = (): NodeSpec =>
  column('gp_time', { background: 'pill/dark', anchor: [0.5, 1], padding: [30, 4], fitsChildren: true }, [
    richText('rt_content', 0, {
      style: { isNarrow: true, fontSize: 22, lineHeight: 30, color: TEXT_COLORS.lightSoft },
    }),
  ]);

/** Layouts for the rows of a message list, one for each kind of row. */
export const chatRows = (width: number, isCompact: boolean): NodeSpec[] => {
  const methodsByNode = isCompact ? { ...WINDOW_METHODS, ...REPORT_METHODS } : WINDOW_METHODS;
  const props = { rt: nodeRef('rt_content'), deleteWidth: Math.max(0, DEFAULT_WIDTH - width), isCompact };
  return [
    renderedBy(playerMessage(false, width, isCompact), 'ChatDataComponent', methodsByNode, props),
    renderedBy(playerMessage(true, width, isCompact), 'ChatDataComponent', methodsByNode, props),
    renderedBy(systemMessage(width), 'ChatDataComponent', {}, props),
    renderedBy(timeRow(), 'ChatDataComponent', {}, props),
  ];
};
