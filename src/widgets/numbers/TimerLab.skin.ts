/*
 * Builds the countdown skins, which differ only in the props of their one centred label. They
 * share the part name `timeTxt`, so `TimerLab` can take any of them.
 */
import { type Label, type Props, row, skin } from "@/engine";
import { colors, outlinedText } from "../theme";

function timerSkin(name: string, props: Props<Label>) {
  return skin(name, () => {
    const timeTxt = outlinedText(props);
    return { root: row({ justify: "center" }, timeTxt), parts: { timeTxt } };
  });
}

export const TimerLabSkinsConst = {
  DEFAULT: timerSkin("TimerLab", { textColor: colors.gain }),
  /** On the banner of an activity. */
  FUNNY: timerSkin("TimerLabFunny", { textColor: colors.textGold, size: 18 }),
  TimerLab1: timerSkin("TimerLab1", { size: 14 }),
};
