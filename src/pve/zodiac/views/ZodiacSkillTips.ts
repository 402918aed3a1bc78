/*
 * Describes the passive skill of a sign's saint for the shared skill popup. Name and text both
 * come from the sign's own row, so unlike the active skill it needs no skill row and no grade.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { signPassive } from "../rules";
import { zodiacArt } from "../zodiacArt";

/** What the saint of a sign is by nature good at. */
export class ZodiacSkillTips extends BaseSkillTipPopUI<[sign: UpgradeTemp]> {
  constructor() {
    super("ZodiacSkillTips");
  }

  protected override eventsOf() {
    return [GEvent.ZODIAC_UPDATE];
  }

  protected override describe(sign: UpgradeTemp): SkillTip {
    // The text already has its percentage filled in, cut to a whole number: 155 per mille reads as
    // 15.
    const { name, desc } = signPassive(sign);
    return {
      titleKey: "shikigami14",
      icon: zodiacArt.passive(sign.sonType),
      name,
      note: sign.name ?? "",
      learnt: true,
      blocks: [["shikigami14", desc]],
    };
  }
}
