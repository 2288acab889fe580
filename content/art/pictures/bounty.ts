import { circle, ellipse, gradient, INK, ink, line, path, rect } from '../core';
import { centeredPicture, placeOnPage, stretchedPicture } from '../picture';

const uiPath = (name: string) => `hangup/ui/bounty/${name}`;

/** Sheet of old paper with torn corners. */
function wantedPoster(width: number, height: number) {
  const [right, bottom] = [width - 6, height - 10];
  const edge =
    `M6 22L14 17L11 8L24 6H${right - 22}L${right - 16} 12L${right} 10V${bottom - 26}L${right - 7} ${bottom - 19}` +
    `L${right - 3} ${bottom - 6}L${right - 20} ${bottom}H30L22 ${bottom - 7}L10 ${bottom - 3}L6 ${bottom - 18}Z`;
  return (
    path(edge, INK, { opacity: 0.3, transform: 'translate(0 6)' }) +
    path(edge, gradient(['#FFF3D0', '#F3D9A0']), ink(4.5)) +
    rect(16, 18, width - 32, height - 42, 8, 'none', { stroke: '#C9975A', 'stroke-width': 2.5, opacity: 0.7 })
  );
}

const nail = () =>
  ellipse(2, 5, 11, 8, INK, { opacity: 0.3 }) +
  circle(0, 0, 10, gradient(['#FF9C7D', '#C4301F']), ink(3.4)) +
  circle(-3, -4, 3, '#fff', { opacity: 0.8 });

/** Worn frame of a rubber stamp. */
const stampFrame = (width: number, height: number) =>
  rect(5, 5, width - 10, height - 10, 9, 'none', { stroke: '#C4301F', 'stroke-width': 5 }) +
  line(`M12 12H${width - 12}M12 ${height - 12}H${width - 12}`, '#C4301F', 2);

/** Pictures for the wanted posters of bosses. Each poster shows the rewards for defeating the boss. */
export default placeOnPage('bounty', [
  stretchedPicture(uiPath('poster'), [40, 34, 40, 44], wantedPoster),
  stretchedPicture(uiPath('stamp'), [20, 18, 20, 18], stampFrame),
  centeredPicture(uiPath('nail'), 32, 32, nail()),
]);
