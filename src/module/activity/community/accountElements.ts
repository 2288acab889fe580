import { label, node, pinned, sprite, TEXT_COLORS } from '#component/kit';
import { goButton, heading, numberedTexts, rewardsRow, ui, welfarePage } from './communityElements';

interface AccountPageOptions {
  readonly skin: string;
  readonly title: string;
  /** Texts that describe the benefits of following the account. */
  readonly benefits: readonly string[];
  /** Text that explains how to find the account. */
  readonly instructions: string;
  readonly codePicture: string;
}

/** Layout of an account's page, with its benefits and the ways to follow it. */
export const accountLayout = ({ skin, title, benefits, instructions, codePicture }: AccountPageOptions) =>
  welfarePage(
    skin,
    [
      heading(title, 4),
      ...numberedTexts(benefits, 13),
      heading('福 利', 40.5),
      rewardsRow(47),
      pinned(
        node('way', { size: [580, 200] }, [
          label('lb_way', '关注方式', {
            at: [-280, 76],
            align: 'left',
            style: { size: 30, color: TEXT_COLORS.stress },
          }),
          label('lb_steps', instructions, {
            at: [-280, -22],
            align: 'left',
            size: [376, 150],
            style: { size: 24, lineHeight: 34, overflow: 'shrink', wrap: true },
          }),
          sprite('img_code', ui(codePicture), { at: [194, 0] }),
        ]),
        { bottom: '4%' },
      ),
    ],
    [goButton('复制名称', 'btn_copy')],
  );
