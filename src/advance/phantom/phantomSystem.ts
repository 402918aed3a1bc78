import type { CardSystem } from "@/advance/shared/CardSystem";
import { UIConst } from "@/core/ui/UIConst";
import { phantomIcons } from "./phantomArt";
import { PhantomPush, PhantomSwitch, PhantomType, phantomOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    PHD_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    PHANTOM_XIAN_STAR: [sonType: number];
    PHD_SWALL: [];
    PHD_TALENT: [];
    /** The main skill, or the look that it gives, has changed. */
    PHD_MAIN_SKILL: [];
    /** Other cards fight. */
    PHD_USE: [];
    PHD_QI_STAR: [];
    PHD_SUIT: [];
    PHD_TALENT_SKILL: [];
    PHANTOM_BLESS: [];
  }
}

export const phantomSystem: CardSystem = {
  name: "phantom",
  screen: UIConst.PHANTOM_XIAN,
  switchId: PhantomSwitch.God,
  types: { grade: PhantomType.grade, card: PhantomType.card, talent: PhantomType.talent },
  channels: {
    grade: { push: PhantomPush.grade, event: "PHD_GRADE" },
    star: { push: PhantomPush.stars, prefix: "star_", event: "PHANTOM_XIAN_STAR" },
    pill: { push: PhantomPush.pills, prefix: "aux_", event: "PHD_SWALL" },
    talent: { push: PhantomPush.talents, event: "PHD_TALENT" },
  },
  useEvent: "PHD_MAIN_SKILL",
  operations: phantomOperations,
  godware: 6,
  gradeArt: {
    stars: ["phantomgod_json.phd_light_icon_png", "phantomgod_json.phd_gray_icon_png"],
    backdrop: "phantom_bg_jpg",
  },
  ratedByStars: true,
  // It shows on the hero while he is transformed.
  look: {
    part: "b",
    wornAs: "morph",
    // Screens show the finest as skeletal models, by the name of the figure that fights on the map.
    drawing: ({ p1, modulstr = "" }) => (p1 ? { skeleton: modulstr } : undefined),
  },
  art: { card: phantomIcons.getPhdCardIcon, name: phantomIcons.getPhdStarNameIcon },
  texts: { name: "phantom_name", attrTitle: "phantom_attrs" },
};
