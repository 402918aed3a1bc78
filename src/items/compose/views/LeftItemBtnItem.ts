/*
 * A tab button that announces its category and sub category when it changes, and leaves it to the
 * listening page to show them. Its dot lights while at least one of its recipes can be made.
 */
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { TabButton } from "@/widgets/frame/TabButton";
import { subTabSkin } from "@/widgets/theme";
import { MATERIAL_EVENTS } from "../materialEvents";

/** Sub categories up to this number are steps; those above have names. */
const LAST_STEP = 99;

/** The button of a sub category of recipes. */
export class LeftItemBtnItem extends TabButton {
  constructor(
    category: number,
    readonly sortB: number,
    recipes: readonly ForgeTemp[],
  ) {
    super(subTabSkin);
    // 7 is put into the common step text, while 120 has a text of its own, `smelting47_120`; so
    // has 0.
    const isStep = sortB >= 1 && sortB <= LAST_STEP;
    const label = isStep ? Language.getString("smelting44", sortB) : Language.getString(`smelting47_${sortB}`);
    this.set({ label, width: 96 });
    this.on("change", () => DispatcherManager.dispatch(GEvent.COMDISPATCH_DATA, category, sortB));
    bindRedPoint(this, () => recipes.some((recipe) => App.compose.checkCanCompose(recipe)), MATERIAL_EVENTS);
  }
}
