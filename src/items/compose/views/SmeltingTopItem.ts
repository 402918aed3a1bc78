/*
 * Shows one recipe as a tab, with a red dot while App.compose says it can be composed. New data
 * redraws both label and dot, while the material events recheck just the dot.
 */
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { steadyTabSkin } from "@/widgets/buttons/tabItem.skin";
import { RED_DOT, subTabSkin } from "@/widgets/theme";
import { MATERIAL_EVENTS } from "../materialEvents";

/** The recipes with a `sort` up to this are those of the ten parts. */
const LAST_PART = 10;

const recipeTabSkin = steadyTabSkin("SmeltingTopItem", subTabSkin, 85);

/** The tab of one recipe. */
export class SmeltingTopItem extends ToggleBtnItem2<ForgeTemp> {
  constructor() {
    super(recipeTabSkin);
    this.refreshOn(MATERIAL_EVENTS, this.checkRedPoint);
  }

  override refreshView(): void {
    const { sort = 0, name = "" } = this.data ?? {};
    // A sort of 3 takes its label from smelting_3title_3, and a sort of 11 uses the recipe's own
    // name. Missing data falls back to 0 and an empty label.
    const isPart = sort >= 1 && sort <= LAST_PART;
    this.parts.labelDisplay.text = isPart ? Language.getString(`smelting_3title_${sort}`) : name;
    this.checkRedPoint();
  }

  override checkRedPoint(): void {
    this.parts.iconDisplay.source = this.data && App.compose.checkCanCompose(this.data) ? RED_DOT : "";
  }
}
