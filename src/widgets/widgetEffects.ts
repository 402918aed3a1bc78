// The effects that only the common widgets play. The content build reads this module too, and draws them.
import { addEffectNames } from "./effects/EffectData";

/** The qualities that shine: their badge is animated. */
const ANIMATED_QUALITIES = [7, 8, 9, 10, 11, 12, 99] as const;

const byQuality = (prefix: string): Partial<Record<number, string>> =>
  Object.fromEntries(ANIMATED_QUALITIES.map((quality) => [quality, `${prefix}_${quality}`]));

/** Named through `EffectData` as well, for the features that play them on their own. */
export const WidgetEffect = addEffectNames({
  /** Strips: white and coloured clouds round an item icon. */
  UI_QUA_BAIYUN: "qua_baiyun",
  UI_QIA_CAIYUN: "qua_caiyun",
  /** Strips by quality: the badge of a name plate, and that of a legendary shikigami. */
  QUA_BIG_EFF: byQuality("qua_big"),
  LEGENDSKGM_QUA_BIG: byQuality("legend_qua_big"),
  /** Sheets by quality: the fire behind a great prize. */
  QUA_FIRE_EFF: byQuality("qua_fire"),
  /** Sheets: the glints over a title, and the lights that run round buttons. */
  CHENGHAO: "chenghao",
  ui_anniu1: "ui_anniu1",
  ui_anniu2: "ui_anniu2",
  CHONGZHI_1: "chongzhi_1",
  /** Sheets: the cut of a foe that is struck by taps, and the coins that it drops. */
  SKILL_PG1SJ: "skill_pg1sj",
  SKILL_DUOBAODIAOLUO: "skill_duobaodiaoluo",
});

type WidgetEffectNames = typeof WidgetEffect;

declare module "@/widgets/effects/EffectData" {
  interface EffectNames extends WidgetEffectNames {}
}

/** The sizes of the buttons round which the lights run. */
export const LIT_BUTTONS = {
  medium: { key: WidgetEffect.ui_anniu1, width: 120, height: 50 },
  small: { key: WidgetEffect.ui_anniu2, width: 104, height: 44 },
  wide: { key: WidgetEffect.CHONGZHI_1, width: 216, height: 50 },
} as const;
