/*
 * Renders one level of a godware's skill as a row with title, condition and effect. The list
 * supplies the seat and the power needed, while the level itself comes from the row's position.
 * Comparing that level with the skill grade in App.lx decides whether the row reads as awake, and
 * the colours tell the remaining cases apart.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, row, skin, spacer } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, ONE_LINE, rowPlate } from "@/widgets/theme";
import { isHolder } from "../redPoints";
import { godwareRow } from "../rules";

const skillRowSkin = skin("LxGodwareSkillDescItem", () => {
  const titleLab = bodyText({ ...ONE_LINE, bold: true });
  const condLab = caption();
  const descLab = caption({ size: 17 });
  return {
    root: rowPlate({ padding: [4, 14] }, column({ flex: 1, gap: 0 }, row(titleLab, spacer(), condLab), descLab)),
    parts: { titleLab, condLab, descLab },
  };
});

export interface SkillLevel {
  /** The seat. */
  type: number;
  /** The power in its category that the level takes. */
  condval: number;
}

/** A level of a godware's skill: what it does, and what awakens it. */
export class LxGodwareSkillDescItem extends BaseItemRenderer<SkillLevel, PartsOf<typeof skillRowSkin>> {
  constructor() {
    super(skillRowSkin);
  }

  protected override dataChanged({ type, condval }: SkillLevel): void {
    const { titleLab, condLab, descLab } = this.parts;
    // Positions count from 0 and levels from 1, so the items must arrive complete and in order of
    // level: the third row is level 3 whatever its condval.
    const level = this.itemIndex + 1;
    const isAwake = level <= App.lx.getLxgodwareSkillGrade(type);
    // Power counts only for the holder of the seat; anybody else sees the condition as unmet,
    // however strong he is.
    const isReached = isHolder(type) && App.lx.getLxCapByStype(type) >= condval;
    titleLab.text = Language.getString("lxsq09", level);
    descLab.set({ text: skillText(type, level), textColor: isAwake ? Color.xf9f3d7 : Color.x989898 });
    condLab.text = isAwake
      ? Language.getString(`lxsq23_${type}`)
      : Language.getString(`lxsq16_${type}`, StringUtil.formatNumber_6(condval));
    // Three cases: already awake, within reach of the holder, and not yet reached. An awake level
    // stays in the first colour even if the seat has since changed hands.
    condLab.textColor = isAwake ? Color.A : isReached ? Color.C : Color.D;
  }
}

/** A level strengthens its holder in two ways. */
function skillText(type: number, level: number): string {
  const { skillid, p4 } = godwareRow(type) ?? {};
  // Both ids lie one below the first level: with a base of 500, level 1 reads skill 501 and level
  // 3 reads 503. A skill that isn't found leaves its line blank, so the text keeps two lines.
  const skills = [skillid, p4].map((base) => TemplateManager.getSkillTempById(Number(base) + level));
  return skills.map((skill) => skill?.desc ?? "").join("\n");
}
