/*
 * Puts composing and decomposing for one line into a popup with two tabs. `preData` stores the
 * line and has to run before `initData`, which builds the tabs, their red dots and the background
 * for it. The window's title follows the chosen tab.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { COVER, group, image, type PartsOf, skin } from "@/engine";
import { MATERIAL_EVENTS } from "@/items/compose/materialEvents";
import { ComposeView } from "@/items/compose/views/ComposeView";
import { composeWindow } from "@/items/compose/views/composeWindow";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { LINE_EVENTS, suitChecks } from "../../redPoints";
import { suitScenery } from "../../suitArt";
import { Line } from "../lines";
import { LuohouDeComposeView } from "./LuohouDeComposeView";

const composePopSkin = skin("LuohouComposePop", () => {
  const bgImg = image(COVER);
  const body = group();
  const frameGroup = composeWindow("store012", bgImg, body);
  return { root: frameGroup, parts: { frameGroup, bgImg, body } };
});

/** Composes a line's pieces into higher ones, and decomposes those that are spare. */
export class LuohouComposePop extends BasePopFrame<PartsOf<typeof composePopSkin>> {
  private line: Line = Line.Luohou;

  constructor() {
    super("LuohouComposePop", composePopSkin);
  }

  override preData(line: Line): void {
    this.line = line;
  }

  protected override initData(): void {
    // The callbacks below keep this local value, so a later `preData` does not change the line of
    // tabs already built.
    const { line } = this;
    const tabs = new SubTabView("LuohouComposeTabs", [
      {
        key: 0,
        name: "composeTab",
        label: "store012",
        // Being a function, it reads the recipes when the page is made and not when the tabs are.
        page: () => new ComposeView("LuohouComposeView", App.equip.recipesOf(line)),
        redDot: { check: () => suitChecks.checkNGSuitCompoundRedPoint(line), events: MATERIAL_EVENTS },
      },
      {
        key: 1,
        name: "decomposeTab",
        label: "soul110",
        page: () => new LuohouDeComposeView(line),
        redDot: { check: () => suitChecks.checkNGSuitBagFull(line), events: LINE_EVENTS },
      },
    ]);
    tabs.on("change", () => {
      // With no current page the title falls back to the composing label, the same key that the
      // skin gives the window.
      this.title = Language.getString(tabs.pager.current?.label ?? "store012");
    });
    this.parts.bgImg.source = suitScenery(line);
    this.parts.body.addChild(tabs);
  }
}
