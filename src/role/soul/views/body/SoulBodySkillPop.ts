import { SkillKind } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { soulIcons } from "../../soulArt";
import { BODY_EVENTS } from "../../soulEvents";
import { starLines } from "./starLines";

/** The skill of a soul body, with what each of its stars gives. */
export class SoulBodySkillPop extends BaseSkillTipPopUI<[body: UpgradeTemp]> {
  constructor() {
    super("SoulBodySkillPop");
  }

  protected override eventsOf() {
    return BODY_EVENTS;
  }

  protected override describe(body: UpgradeTemp): SkillTip {
    const star = App.soul.getSoulBodyStar(body.sonType);
    return {
      titleKey: "advance_skill",
      icon: soulIcons.getSoulSkillIcon(body.p2 ?? 0),
      name: body.name ?? "",
      kind: SkillKind.Passive,
      quality: body.qua,
      note: Language.getString(star > 0 ? "advance_stars" : "advance_inactive", star),
      blocks: [
        ["advance_effect", attrText(levelAttrs(body, Math.max(1, star)))],
        ["advance_levels", starLines(body)],
      ],
    };
  }
}
