import { addEffectNames } from "@/widgets/effects/EffectData";

export const WorldEffect = addEffectNames({
  /** Strips: crossed swords over a boss that waits, and round the place where the player fights. */
  TIAOZHAN_MC: "tiaozhan",
  GJ_EFFECT: "gj_effect",
  /** Strips: the chest of the offline income, ever fuller. */
  ZHUOYAO_BOX1: "zhuoyao_box1",
  ZHUOYAO_BOX2: "zhuoyao_box2",
  ZHUOYAO_BOX3: "zhuoyao_box3",
  /** Sheets: the clouds over the world map, and the vortex of its door. */
  zongmen_yun: "zongmen_yun",
  ui_xuanwo: "ui_xuanwo",
});

const SECONDS_TO_FILL = { half: 7200, full: 21_600 };

export function offlineChestEffect(seconds: number): string {
  if (seconds < SECONDS_TO_FILL.half) return WorldEffect.ZHUOYAO_BOX1;
  return seconds < SECONDS_TO_FILL.full ? WorldEffect.ZHUOYAO_BOX2 : WorldEffect.ZHUOYAO_BOX3;
}
