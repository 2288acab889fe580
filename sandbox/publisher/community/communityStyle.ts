/**
 * Defines the community's tabs and the style sheet that switches between them without a script.
 * Each key of `TABS` is used as the id of a radio input, the `for` of its label and the class of
 * its section, and the generated rules connect the three. The keys are written into selectors
 * unquoted, so they must be valid CSS identifiers.
 */
export const TABS = { club: '游戏圈', public: '公众号', video: '视频号', live: '直播' };
/**
 * Derived from the keys, so a new tab doesn't compile until `renderTabs` has content for it.
 */
export type Tab = keyof typeof TABS;

/** CSS rules that show only the content of the selected tab. */
const selectedTabStyles = Object.keys(TABS).map(
  (tab) => `
  #${tab}:checked ~ div .${tab} { display: block; }
  #${tab}:checked ~ nav [for=${tab}] { background: linear-gradient(#ffe98a, #fdb93a); color: #62351c; }`,
);

/**
 * Sections are hidden by default, and the generated rules override this because their id selectors
 * weigh more. The radio inputs are transparent instead of `display: none`, so the keyboard can
 * still reach them. Only the `div` scrolls, which keeps the tab bar in view. `--hue` is set by
 * `renderAuthorHeader`. `.like:disabled` outweighs `button:disabled`, so a liked heart turns red
 * instead of looking inactive.
 */
export const STYLE = `
  main { display: flex; flex-direction: column; width: min(94vw, 420px); height: min(80vh, 680px); margin-top: 60px; padding: 40px 0 0; }
  main > div { flex: 1; overflow: auto; padding: 0 14px; font-size: 17px; }
  main > input { position: absolute; opacity: 0; pointer-events: none; }
  nav { display: flex; gap: 6px; padding: 10px; }
  label { flex: 1; padding: 8px 0; border: 3px solid #3a1c12; border-radius: 14px; background: linear-gradient(#a0613d, #7a4229);
    color: #ffe3b8; text-align: center; cursor: pointer; }
  section { display: none; }${selectedTabStyles.join('')}
  article { margin: 10px 0; padding: 12px; border: 3px solid #c9975a; border-radius: 18px; background: linear-gradient(#fff, #fff3d9);
    text-align: left; text-wrap: pretty; overflow-wrap: anywhere; }
  img { display: block; width: 100%; margin: 10px 0; border: 3px solid #3a1c12; border-radius: 14px; }
  header { display: flex; align-items: center; gap: 8px; color: #277671; }
  header i { display: grid; place-items: center; width: 40px; height: 40px; border: 3px solid #3a1c12; border-radius: 50%;
    background: hsl(var(--hue) 70% 74%); color: #3a1c12; font-style: normal; }
  header form { margin: 0 0 0 auto; }
  p { margin: 8px 0; }
  small { display: block; color: #a66c46; font-size: 15px; }
  b { color: #d44c31; user-select: all; }
  form { display: flex; gap: 8px; margin-top: 8px; }
  article > form:only-child { margin: 0; }
  form input { flex: 1; min-width: 0; padding: 6px 12px; border: 3px solid #ddb577; border-radius: 14px; background: #fffaf0;
    font: inherit; color: inherit; outline-color: #3cbbae; }
  button { padding: 5px 14px 9px; border-width: 3px; border-radius: 14px; font-size: 17px; }
  button:disabled { background: #ddb577; }
  .like, .like:disabled { padding: 5px 10px; border-color: #ddb577; background: #fffaf0; color: #a66c46; text-shadow: none; }
  .like:disabled { filter: none; color: #d44c31; }
  .fresh { animation: pop .4s; }
  @keyframes pop { 40% { transform: scale(1.4); } }
  .mine { margin-left: 30%; border-color: #5d9e34; }
  .live article { text-align: center; }
  time { display: block; font-size: 58px; line-height: 1.3; color: #d44c31; font-variant-numeric: tabular-nums; }
  .live form { justify-content: center; }
  .live button { padding: 10px 28px 15px; font-size: 23px; }`;
