/*
 * Describes the bones and the guide cards to the shared card code, as two objects that spread one
 * common base and then add their own operations, types, art and texts. The redraw events are easy
 * to mix up: the bones announce `SOUL_GUIDE_INFO_UPDATE`, and the guide announces
 * `SOUL_GUIDE_UPDATE`.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { UIConst } from "@/core/ui/UIConst";
import { SoulPush, SoulTab, SoulType, soulBoneOperations, soulGuideOperations, TAB_SWITCHES } from "./protocol";
import { soulIcons } from "./soulArt";

// Bones and guide cards both gain stars, and form suits that rise with their members' stars. Nothing of them is worn.

function collection(push: typeof SoulPush.bones, event: "SOUL_GUIDE_UPDATE" | "SOUL_GUIDE_INFO_UPDATE") {
  // Both channels name the same push, because one message carries stars and suit grades together.
  // Only the prefixes `grd_` and `fet_` tell the two apart.
  return {
    screen: UIConst.SOUL,
    fettersByStars: true,
    channels: { star: { push, prefix: "grd_" }, fetter: { push, prefix: "fet_", event } },
    look: { part: "s" },
  } satisfies Partial<CardSystem>;
}

export const boneSystem: CardSystem = {
  ...collection(SoulPush.bones, "SOUL_GUIDE_INFO_UPDATE"),
  operations: soulBoneOperations,
  name: "soulBones",
  switchId: TAB_SWITCHES[SoulTab.Bones],
  types: { card: SoulType.bone, fetter: SoulType.boneSuit },
  art: { card: soulIcons.getSoulCardIcon, name: soulIcons.getSoulCardIcon },
  texts: { name: "soul_tab_bones", attrTitle: "soul95" },
};

export const guideSystem: CardSystem = {
  ...collection(SoulPush.guide, "SOUL_GUIDE_UPDATE"),
  operations: soulGuideOperations,
  name: "soulGuide",
  switchId: TAB_SWITCHES[SoulTab.Guide],
  types: { card: SoulType.guideCard, fetter: SoulType.guideFetter },
  art: { card: soulIcons.getSoulGuideCard, name: soulIcons.getSoulGuideCard },
  texts: { name: "soul_tab_guide", attrTitle: "soulguide_0", topStar: () => "trump07" },
};
