import { iconPath } from "@/core/resources/iconPath";

export const GOD_FORCE_FONT = 108;

/** Looping sheet effects. */
export const GodForceEffect = {
  Value: "ui_shenli",
  Bright: "ui_shenli2",
  Scan: "ui_shenlisaoguang",
  Badge: "god_force_eff",
} as const;

export const godForceArt = {
  mark: "core_json.core_god_mark_png",
  badge: "core_json.core_god1_png",
  foeBadge: "core_json.core_god2_png",
  sweepTitle: "core_json.core_god_sweep_png",
  /** By the type of the tip. */
  tipEmblem: iconPath("foible/bg"),
};

/** Types 1 to 4 are the weaknesses of bosses. */
export const GodForceTipType = { Reached: 5, Short: 6 } as const;
