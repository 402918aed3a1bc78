/*
 * Builds the bar's widgets and hands back the root with the parts that the bar wires up. The order
 * of the arguments to panel is the order of the rows. Nothing here reacts to a tap or holds bench
 * data.
 */
import type { SkillTemp } from "@/core/config/rows";
import { sequence } from "@/core/utils/lists";
import { column, row, scroller, skin, spacer, tileList, tiles } from "@/engine";
import { checkBox, panel, smallButton, smallDangerButton, smallPrimaryButton } from "@/widgets/theme";
import { BattleDebugItem } from "./BattleDebugItem";

const COMPANION_SLOTS = 6;

export const battleDebugSkin = skin("BattleDebugBar", () => {
  const roleBtn = smallButton("battleDebug_role");
  const bossBtn = smallButton("battleDebug_boss");
  const editTempBtn = smallButton("battleDebug_skills");
  const startBtn = smallPrimaryButton("battleDebug_start");
  const closeBtn = smallDangerButton("battleDebug_exit");
  // The labels stay empty until updateShikigamiName fills them. The bar walks this list and counts
  // slots from 1, so button 0 is slot 1.
  const shikiBtns = sequence(COMPANION_SLOTS).map(() => smallButton("", { width: 77 }));
  const muitDamBtn = checkBox("battleDebug_split");
  const skillList = tileList({ columns: 4, gap: 4, renderer: BattleDebugItem<SkillTemp> });
  const rows = tiles({ columns: 2, gap: 6 });
  // Hidden until the bar's showRows has something to show, and hidden again by startFight.
  const editor = scroller({ height: 240, visible: false }, column({ gap: 8 }, skillList, rows));
  const root = panel(
    { top: 160, horizontalCenter: 0, width: 520 },
    row({ gap: 6 }, roleBtn, bossBtn, editTempBtn, spacer(), closeBtn),
    row({ gap: 4 }, ...shikiBtns),
    editor,
    row(muitDamBtn, spacer(), startBtn),
  );
  return {
    root,
    parts: { shikiBtns, roleBtn, bossBtn, editTempBtn, startBtn, closeBtn, muitDamBtn, skillList, rows, editor },
  };
});
