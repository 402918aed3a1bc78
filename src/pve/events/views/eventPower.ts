/*
 * Adds to the common event skin a row for the foe's power and a stamp that can stand in for it;
 * the views fill the row with `powerDigits` and choose which of the two is seen.
 */
import { App } from "@/core/App";
import { StringUtil } from "@/core/utils/StringUtil";
import { row } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { bodyText, ONE_LINE, spacing, stamp } from "@/widgets/theme";
import { eventSkin } from "./eventPop.skin";

/** The skin of an event whose foe calls for some power. */
export const foeEventSkin = (name: string) =>
  eventSkin(name, () => {
    const powerGroup = row({ justify: "center", gap: spacing.sm }, bodyText("triggevt_power", ONE_LINE));
    const highPowerImg = stamp("triggevt_high_power", "red", { visible: false, alignSelf: "center" });
    return [{ powerGroup, highPowerImg }, {}];
  });

export function powerDigits(power: number): NumberView {
  // Each call makes a new view, so adding the result twice would show the number twice.
  return App.bitmapNum.getView(NumberFont.Power, StringUtil.formatNumber(power), 1, new NumberView());
}
