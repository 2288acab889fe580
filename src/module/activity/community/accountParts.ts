import { ink, label, node, pinned, sprite } from '#component/kit';
import { goButton, heading, points, rewards, ui, welfarePage } from './communityParts';

interface Account {
  readonly skin: string;
  readonly title: string;
  /** What following brings. */
  readonly benefits: readonly string[];
  /** How it is found. */
  readonly way: string;
  readonly code: string;
}

/** The page of an account: what it is good for, and the ways to it. */
export const accountLayout = ({ skin, title, benefits, way, code }: Account) =>
  welfarePage(
    skin,
    [
      heading(title, 4),
      ...points(benefits, 13),
      heading('福 利', 40.5),
      rewards(47),
      pinned(
        node('way', { size: [580, 200] }, [
          label('lb_way', '关注方式', { at: [-280, 76], align: 'left', style: { size: 30, color: ink.stress } }),
          label('lb_steps', way, {
            at: [-280, -22],
            align: 'left',
            size: [376, 150],
            style: { size: 24, lineHeight: 34, overflow: 'shrink', wrap: true },
          }),
          sprite('img_code', ui(code), { at: [194, 0] }),
        ]),
        { bottom: '4%' },
      ),
    ],
    [goButton('复制名称', 'btn_copy')],
  );
