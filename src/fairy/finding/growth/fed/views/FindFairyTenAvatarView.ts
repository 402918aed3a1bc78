/*
 * Extends the shared feeding page with talents, a button for the attributes and a button that
 * leads to a way of growing stronger. The talents of the selected body fill the strip and add to
 * its power. The shared redraw has to run first, since the visibility of the second button is
 * derived from what it has set.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { UPCAP_JUMP } from "@/advance/upcap/protocol";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TaskHelp } from "@/core/links/TaskHelp";
import { UIConst } from "@/core/ui/UIConst";
import { list, type PartsOf, row, skin } from "@/engine";
import { smallButton, spacing } from "@/widgets/theme";
import { talentsOf } from "../../rules/fedTracks";
import { bodyKind } from "../FedKind";
import { FedTrackView } from "./FedTrackView";
import { fedTrackSkin } from "./FedTrackView.skin";
import { FindFairyTelentItem } from "./FindFairyTelentItem";
import { FindFairyTenBodyAttrPop } from "./FindFairyTenBodyAttrPop";
import { FindFairyTenCardItem } from "./FindFairyTenCardItem";

const bodySkin = skin("FindFairyTenAvatarView", () => {
  const attrBtn = smallButton("advance_attrs");
  const gotoBtn = smallButton("ff_stronger");
  const talentList = list({ renderer: FindFairyTelentItem, horizontal: true, gap: spacing.lg });
  // The two buttons stand at the right edge under the badges, and the talents take the strip that
  // the dragon page uses for its skill.
  const { root, parts } = fedTrackSkin(
    FindFairyTenCardItem,
    [attrBtn, gotoBtn],
    row({ justify: "center" }, talentList),
  );
  return { root, parts: { ...parts, attrBtn, gotoBtn, talentList } };
});

/** The hero's ten bodies: each awakens under a condition of its own, is fed with dew and learns talents. */
export class FindFairyTenAvatarView extends FedTrackView<PartsOf<typeof bodySkin>> {
  constructor() {
    super("FindFairyTenAvatarView", bodySkin, bodyKind);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.attrBtn, () => {
      if (this.row) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyTenBodyAttrPop, null, this.row.sonType);
    });
    this.onTap(this.parts.gotoBtn, () => TaskHelp.skip(UPCAP_JUMP));
  }

  protected override updateView(): void {
    super.updateView();
    const { talentList, gotoBtn, conditionGroup, activeGroup } = this.parts;
    talentList.items = this.row ? talentsOf(this.row) : [];
    // Both groups are tested because `conditionGroup` is not updated for an activated body and may
    // still be visible from the one shown before.
    gotoBtn.visible = activeGroup.visible && conditionGroup.visible;
  }

  protected override attrsOf(body: UpgradeTemp, grade: number) {
    // Talents are counted at their real grade, so an unlearnt one is asked for at 0, unlike a
    // dragon's skill, which counts as 1 at least.
    const talents = talentsOf(body).map((talent) => levelAttrs(talent, App.ff.getTenAvatarSkill(talent.sonType)));
    return [...super.attrsOf(body, grade), ...talents];
  }
}
