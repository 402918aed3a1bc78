/*
 * Shows the cast sheet of one part and sends the request that casts it. The part and its suit
 * arrive through preData, and the track's sub is derived from them whenever it is needed. A part
 * the track does not accept still opens, but with a notice, and its button gives a tip instead of
 * a request.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, insetPanel, primaryButton, warningText } from "@/widgets/theme";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { STEP_EVENTS } from "../../redPoints";
import type { StepSuit } from "../StepSuit";
import { fillTrackSheet, trackSheet } from "./trackSheet";

const castPopSkin = skin("GodSuitCastPopUI", () => {
  const sheet = trackSheet();
  const needTxt = warningText("godsuit_wear_first", { textAlign: "center" });
  const upBtn = primaryButton();
  const gains = insetPanel(sheet.gradeTxt, sheet.attrs);
  const frameGroup = popGroup("godsuit16", sheet.item, sheet.nameTxt, gains, needTxt, sheet.cost, footer(upBtn));
  return { root: frameGroup, parts: { ...sheet, frameGroup, needTxt, upBtn } };
});

/** Casts one part. Its first cast is only to be had here. */
export class GodSuitCastPopUI extends BasePopFrame<PartsOf<typeof castPopSkin>> {
  private suit = App.equip.god;
  private part = 0;

  constructor() {
    super("GodSuitCastPopUI", castPopSkin);
  }

  override preData(part: number, suit: StepSuit): void {
    this.part = part;
    this.suit = suit;
    // Opening the pop-up again for another part has to redraw it here; before initFinish is set,
    // filling the sheet is left to the first initData.
    if (this.initFinish) this.initData();
  }

  private get sub(): number {
    return this.suit.cast.subOf(this.part);
  }

  protected override initEvent(): void {
    // The extra condition keeps the dot off while the part wears nothing, whatever material the
    // player holds.
    this.parts.cost.bind(this.parts.upBtn, () => this.cast(), { redDot: () => this.suit.cast.accepts(this.sub) });
    this.refreshOn(STEP_EVENTS, this.initData);
  }

  protected override initData(): void {
    const { cast, family } = this.suit;
    // The sheet takes the part itself, while accepts and gradeOf below take the sub.
    fillTrackSheet(this.parts, cast, this.part, family.bag);
    this.parts.needTxt.visible = !cast.accepts(this.sub);
    // Grade 0 labels the button as an activation, grade 1 and up as a further cast.
    this.parts.upBtn.label = Language.getString(cast.gradeOf(this.sub) > 0 ? "godsuit16" : "godsuit_activate");
  }

  private cast(): void {
    const { cast } = this.suit;
    if (!cast.accepts(this.sub)) showTip("godsuit_wear_first");
    else {
      // The effect is picked from the grade before the request goes out: 0 plays jihuo, 1 or more
      // plays zhuling.
      SuccessTips.playEffect(cast.gradeOf(this.sub) > 0 ? SuccessTips.zhuling : SuccessTips.jihuo);
      EquipMsgProxy.raisePart(cast.type, this.sub);
    }
  }
}
