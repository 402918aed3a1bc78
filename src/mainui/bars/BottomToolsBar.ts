import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, skin } from "@/engine";
import { BarType } from "../BarType";
import { barMetrics } from "../barMetrics";
import type { BarButton } from "../buttons/BarButton";
import { ChatToolsBaseBtn } from "../buttons/ChatToolsBaseBtn";
import { ChatToolsSecBar } from "../buttons/SubBar";
import { SpecialTipsBar } from "../sideTips/SpecialTipsBar";
import { placeButtons } from "./placeButtons";
import { TableBar } from "./TableBar";

const { margin, chatStrip, chatToolsBottom, rightBarBottom } = barMetrics;

const bottomToolsSkin = skin("BottomToolsView", () => {
  const btnGroup = group();
  return { root: group({ right: margin, bottom: chatToolsBottom }, btnGroup), parts: { btnGroup } };
});

/** The row of social and collection buttons beside the chat strip. */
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

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.SIDE_TIP_CHANGE], this.resetSort);
  }

  /** The row makes way for a side tip, which would lie over it. */
  protected place(buttons: readonly BarButton[]): void {
    this.right = SpecialTipsBar.instance.currTips?.tipWidth ?? margin;
    const width = App.layer.width - chatStrip.left - chatStrip.width - margin - this.right;
    const size = { width, height: rightBarBottom - chatToolsBottom };
    placeButtons(this.parts.btnGroup, [buttons], { ...size, from: "bottom right", flow: "rows" });
  }
}
