/*
 * Lets the player pick a road from a row of cards and sends the choice. initData fills the list
 * with ROAD_TYPES and tells the guide about the confirm button. A tap on that button reads the
 * list's selection, sends it through FairyRoadMsgProxy and closes the popup.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { alter, type Button, column, FILL, group, image, list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  caption,
  footer,
  heading,
  hint,
  insetPanel,
  ONE_LINE,
  primaryButton,
  slotHighlight,
  spacing,
} from "@/widgets/theme";
import { FairyRoadMsgProxy } from "../../FairyRoadMsgProxy";
import { ROAD_TYPES } from "../../protocol";
import { roadArt } from "../../roadArt";

/**
 * Adds the arguments that belong to this view's guide key: step 1 and the confirm button, in the
 * order in which initData passes them.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.FairyRoadJoinPop]: [step: 1, confirmBtn: Button<object>];
  }
}

const CARD = { width: 200, height: 236 } as const;

const typeSkin = skin("FairyRoadTypeItem", () => {
  const emblemImg = image({ horizontalCenter: 0, top: 12, width: 128, height: 128 });
  const nameTxt = heading({ ...ONE_LINE, textAlign: "center" });
  const descTxt = caption({ textAlign: "center" });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const words = column({ left: 10, right: 10, top: 150, gap: spacing.xs }, nameTxt, descTxt);
  return {
    root: group({ ...CARD, touchThrough: false }, insetPanel(FILL), emblemImg, words, highlight),
    parts: { emblemImg, nameTxt, descTxt },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

class FairyRoadTypeItem extends BaseItemRenderer<number, PartsOf<typeof typeSkin>> {
  constructor() {
    super(typeSkin);
  }

  /**
   * The number of the type picks the emblem and is also part of both text keys: type 2 reads
   * road_type_2 and road_type_desc_2. A further type in ROAD_TYPES needs its emblem and both
   * texts.
   */
  protected override dataChanged(type: number): void {
    const { emblemImg, nameTxt, descTxt } = this.parts;
    emblemImg.source = roadArt.emblem(type);
    nameTxt.text = Language.getString(`road_type_${type}`);
    descTxt.text = Language.getString(`road_type_desc_${type}`);
  }
}

const joinSkin = skin("FairyRoadJoinPop", () => {
  // A selection is required because the confirm button has no disabled state here: join() sends a
  // road whenever it is tapped.
  const typeList = list({ renderer: FairyRoadTypeItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const confirmBtn = primaryButton("road_join");
  const frameGroup = popGroup(
    "road_join_title",
    hint("road_join_hint", { textAlign: "center" }),
    row({ justify: "center" }, typeList),
    footer(confirmBtn),
  );
  return { root: frameGroup, parts: { frameGroup, typeList, confirmBtn } };
});

/** Here the player chooses one of the two roads, for good. */
export class FairyRoadJoinPop extends BasePopFrame<PartsOf<typeof joinSkin>> {
  constructor() {
    super("FairyRoadJoinPop", joinSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.confirmBtn, this.join);
    reportClosing(this, GuideView.FairyRoadJoinPop);
  }

  protected override initData(): void {
    const { typeList, confirmBtn } = this.parts;
    typeList.items = ROAD_TYPES;
    App.guide.execute(GuideView.FairyRoadJoinPop, 1, confirmBtn);
  }

  private join(): void {
    // The fallback to the first road covers a list that reports no selected item, so the request
    // carries a type in that case too.
    FairyRoadMsgProxy.join(this.parts.typeList.selectedItem ?? ROAD_TYPES[0]);
    // Closes right after sending, without waiting for an answer. The selection has to be read
    // before this.
    this.__closeBtnHandler();
  }
}
