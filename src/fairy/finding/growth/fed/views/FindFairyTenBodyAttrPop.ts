/*
 * Lists the attributes of one ten body, found by the `sonType` with which FindFairyTenAvatarView
 * opens the popup.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { FairyTrack } from "../../../protocol";
import { fedAttrs } from "../../rules/fedTracks";
import { bodyKind, expOf } from "../FedKind";

/** What a ten body gives, or would give once it is activated. */
export class FindFairyTenBodyAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const row = rowOf(FairyTrack.TenBodies, this.subtype);
    this.parts.titleLab.text = Language.getString("ff02");
    // Grade 0 is raised to 1 and the exp to its starting amount, which gives the preview before
    // activation.
    if (row) this.showAttr([fedAttrs(row, Math.max(1, bodyKind.grade(row.sonType)), expOf(bodyKind, row))]);
  }
}
