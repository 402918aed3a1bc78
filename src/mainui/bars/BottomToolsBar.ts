/*
 * Lays the chat table's buttons out in rows that grow from the bottom right corner. The inherited
 * bar logic decides which buttons exist, and this class supplies the table, the group bar, the
 * plain button class and the space that the rows may fill.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, skin } from "@/engine";
import { BarType } from "../BarType";
import { barMetrics } from "../barMetrics";
import type { BarButton } from "../buttons/BarButton";
import { ChatToolsBaseBtn } from "../buttons/ChatToolsBaseBtn";
import { ChatToolsSecBar } from "../buttons/SubBar";
import { placeButtons } from "./placeButtons";
import { TableBar } from "./TableBar";

const { margin, sideTip, chatToolsBottom, rightBarBottom } = barMetrics;

const bottomToolsSkin = skin("BottomToolsView", () => {
  const btnGroup = group();
  return { root: group({ right: margin, bottom: chatToolsBottom }, btnGroup), parts: { btnGroup } };
});

/** The social and collection buttons, in the corner to the right of the side tips. */
export class BottomToolsBar extends TableBar<PartsOf<typeof bottomToolsSkin>> {
  protected override _barType = BarType.ChatTools;
  protected override readonly plainButton = ChatToolsBaseBtn;
  protected readonly bar = "chat";
  protected override readonly groups = { table: StaticData.CHATTOOL_BAR_BTN_GROUP, subBar: ChatToolsSecBar.instance };

  constructor() {
    super("BottomToolsBar", bottomToolsSkin);
  }

  static get instance(): BottomToolsBar {
    return singleton(BottomToolsBar);
  }

  protected place(buttons: readonly BarButton[]): void {
    // What the side tips and the right margin leave of the screen. On a layer 700 wide, with tips
    // that end at 300 and a margin of 10, the rows get 390.
    const width = App.layer.width - sideTip.left - sideTip.width - margin;
    // Both values are distances from the bottom edge, so their difference is the height up to the
    // right bar.
    const size = { width, height: rightBarBottom - chatToolsBottom };
    // All buttons form one section, so temporary ones begin no new line here.
    placeButtons(this.parts.btnGroup, [buttons], { ...size, from: "bottom right", flow: "rows" });
  }
}
