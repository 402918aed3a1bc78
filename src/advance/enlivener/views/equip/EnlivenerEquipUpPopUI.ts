/*
 * Describes one equipment piece for the shared skill pop-up: its stars, its present and next
 * attributes, and the step that raises it. The star count is compared with the row's `maxgrade`,
 * and that one answer decides whether a next effect and a raising step are offered. Equipment
 * events are named so that the base can follow changes.
 */
import { attrText } from "@/advance/shared/views/attrText";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { EQUIP_EVENTS } from "../../EnlivenerManager";
import { EnlivenerMsgProxy } from "../../EnlivenerMsgProxy";

/** A piece of equipment, with what its next star costs and brings. */
export class EnlivenerEquipUpPopUI extends BaseSkillTipPopUI<[piece: UpgradeTemp]> {
  constructor() {
    super("EnlivenerEquipUpPopUI");
  }

  protected override eventsOf() {
    return EQUIP_EVENTS;
  }

  protected override describe(piece: UpgradeTemp): SkillTip {
    const { equip } = App.el;
    const star = equip.getEquipStarGrade(piece.sonType);
    // Needed even at the top star, because the icon is taken from its `tid`.
    const cost = equip.nextCost(piece);
    // With a `maxgrade` of 5, star 4 still offers the attributes of star 5, while star 5 offers
    // neither a next effect nor a step.
    const grows = star < piece.maxgrade;
    return {
      titleKey: "enlivener_piece",
      icon: IconManager.getGoodsIconSrc(cost.tid),
      name: piece.name ?? "",
      note: star > 0 ? Language.getString("advance_stars", star) : Language.getString("advance_inactive"),
      atTop: !grows,
      blocks: [
        ["advance_attr_gain", attrText(equip.pieceAttrs(piece))],
        grows ? ["advance_next_effect", attrText(equip.pieceAttrs(piece, star + 1))] : undefined,
      ],
      upStep: grows
        ? {
            labelKey: star > 0 ? "enlivener_star_up" : "public012",
            cost,
            verdict: equip.raisePiece(piece.sonType),
            // Sending is left to the base, which gets the verdict next to it.
            send: () => EnlivenerMsgProxy.sendEquipUp(piece.sonType),
          }
        : undefined,
    };
  }
}
