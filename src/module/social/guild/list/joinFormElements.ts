/*
 * Builds the form that the layouts of both settings windows share, and connects its controls to a
 * JoinForm component. The connection goes by node name, so a node and its reference must be
 * renamed together. Rows of 60, 60 and 100 pixels plus two gaps of 12 add up to the height of 244;
 * a taller row reaches further down in both windows.
 */
import {
  column,
  component,
  componentRef,
  editBox,
  label,
  type NodeSpec,
  node,
  nodeRef,
  row,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { fieldCaption, pager } from './flagElements';

/**
 * The order decides the node names, answer0 and answer1, and the order of the pages.
 */
const APPROVAL_OPTIONS = ['需要验证审批', '允许任何人加入'] as const;

/**
 * As wide as the pager's visible area, 312 pixels, so that one option fills one page.
 */
const approvalOption = (text: string, i: number): NodeSpec =>
  node(`answer${i}`, { size: [312, 56] }, [label('text', text, { style: { size: 27, color: TEXT_COLORS.stress } })]);

/** Form for join requirements and recruiting text, 600 × 244 pixels. `at` is the middle of its upper edge. */
export const joinForm = (at: [x: number, y: number]): NodeSpec =>
  withComponents(
    column('join_form', { at, anchor: [0.5, 1], gap: 12 }, [
      node('approval_row', { size: [600, 60] }, [
        fieldCaption('approval', '是否审核:', 0),
        pager(
          { name: 'checkTypePageView', buttons: ['checkLeftbtn', 'checkRightbtn'], at: [68, 0], size: [312, 56] },
          row('answers', {}, APPROVAL_OPTIONS.map(approvalOption)),
        ),
      ]),
      node('applyFightCapGp', { size: [600, 60] }, [
        fieldCaption('applyFightCap', '申请战力:', 0),
        editBox('applyFightCapEdt', {
          at: [68, 0],
          size: [440, 60],
          placeholder: '请输入限制战力',
          props: { inputType: 'number', maxLength: 9 },
        }),
      ]),
      node('recruiting_row', { size: [600, 100] }, [
        fieldCaption('recruiting', '招募信息:', 30),
        editBox('recruitingEdt', {
          at: [68, 0],
          size: [440, 100],
          placeholder: '萌新集中营，欢迎各位朋友加入一起玩耍哦~',
          props: { multiline: true },
        }),
      ]),
    ]),
    component('JoinForm', {
      approval: componentRef('PageView', 'checkTypePageView'),
      demandGroup: nodeRef('applyFightCapGp'),
      demand: componentRef('EditBox', 'applyFightCapEdt'),
      recruiting: componentRef('EditBox', 'recruitingEdt'),
    }),
  );
