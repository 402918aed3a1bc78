import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { FloorDrawView } from "@/draw/shared/views/FloorDrawView";
import { checkModelTargetRed } from "@/shop/target/targetPacks";
import { roundButton } from "@/widgets/theme";
import { HARMONY_LUCK, HARMONY_TARGETS, HARMONY_TICKET } from "../protocol";
import { HARMONY_DRAW_EVENTS } from "../redPoints";
import { HmDrawPreViewPop } from "./HmDrawPreViewPop";

const harmonyPicture = (name: string): string => `harmonydraw_json.hmd_${name}_png`;

/** The harmony draw, with the way to its target packs. */
export class HarmonyDrawView extends FloorDrawView {
  private readonly targetBtn;

  constructor() {
    const targetBtn = roundButton(harmonyPicture("target"), "mt_tab", { name: "targetBtn" });
    super("HarmonyDrawView", "HmDrawSmallItem", {
      type: HARMONY_LUCK,
      ticket: HARMONY_TICKET,
      picture: harmonyPicture,
      changed: GEvent.HARMONY_DRAW_INFO,
      state: () => ({ floor: App.dsa.getHmDarwCurFloor(), left: App.dsa.hmDrawInfo.bigcount }),
      isWon: (floor, place) => App.dsa.checkHmDrawHasGet(floor, place),
      preview: () => App.ui.popup(UIConst.HARMONYDRAW, HmDrawPreViewPop, null),
      tools: [targetBtn],
    });
    this.targetBtn = targetBtn;
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.targetBtn, () => SwitchHelps.openModelTarget(HARMONY_TARGETS));
    bindRedPoint(this.targetBtn, () => checkModelTargetRed(HARMONY_TARGETS), HARMONY_DRAW_EVENTS);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.showTargets);
  }

  protected override initData(): void {
    super.initData();
    this.showTargets();
  }

  /** The target packs go once all of them are bought. */
  private showTargets(): void {
    this.targetBtn.visible = !App.directBuy.checkModelTargetIsOver(HARMONY_TARGETS);
  }
}
