/*
 * Builds node specs for the pet game from the component kit. The gauge component finds its two
 * labels and the recovery group by node name, so renaming a node means changing its reference too.
 * A caller's options are spread after the default size and therefore override it.
 */
import {
  component,
  componentRef,
  frame,
  iconButton,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  nodeRef,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

/**
 * Takes the bare sprite name: 'icon_a' becomes 'friendPet/ui/icon_a'.
 */
export const uiPath = (name: string): string => `friendPet/ui/${name}`;

/** The player's power for captures, with a button to buy more. */
export const powerDisplay = (nodeOptions: NodeOptions = {}): NodeSpec =>
  withComponents(
    node('power', { size: [190, 84], ...nodeOptions }, [
      frame('power_ground', 'pill/cocoa', { at: [4, 18], size: [168, 46] }),
      sprite('powerIcon', '', { at: [-74, 20], size: [54, 54] }),
      label('powerNum', '', { at: [2, 20], style: { size: 27, color: TEXT_COLORS.light } }),
      iconButton('btn_add', 'btn/plus', { at: [72, 18], scale: 0.62 }),
      node('powerTimeInfoGroup', { at: [4, -20] }, [
        label('recoverTime', '', { style: { size: 21, color: TEXT_COLORS.light, outline: 3.4 } }),
      ]),
    ]),
    component('PowerGauge', {
      power: componentRef('Label', 'powerNum'),
      recovery: componentRef('Label', 'recoverTime'),
      recovering: nodeRef('powerTimeInfoGroup'),
    }),
  );
