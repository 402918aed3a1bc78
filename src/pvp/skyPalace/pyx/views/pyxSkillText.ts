import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { cssColor } from "@/widgets/theme";

export function pyxSkillDesc(skill: number, level: number): string {
  const base = App.lx.pyxState.skillRow(skill)?.skillid;
  return base === undefined ? "" : (TemplateManager.getSkillTempById(base + level)?.desc ?? "");
}

/** A skill in a line of its own: what it does, or in grey what it would do and when it unlocks. */
export function pyxSkillLine(skill: number): string {
  const { pyxState: pyx } = App.lx;
  const name = pyx.skillRow(skill)?.name ?? "";
  const level = pyx.skillGrade(skill);
  const desc = pyxSkillDesc(skill, Math.max(1, level));
  if (level > 0) return `${Language.getString("lx48", name, level)}<br>${desc}`;
  const grey = cssColor(Color.x989898);
  const title = Language.getString("lx47", name, pyx.unlockOf(skill)[1]);
  return `<font color=${grey}>${title}<br>${StringUtil.changeAllColorStr(desc, grey)}</font>`;
}
