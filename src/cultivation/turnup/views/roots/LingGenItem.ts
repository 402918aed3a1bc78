/*
 * Draws one spirit root as a row with its icon, name, state and step bar, and a button that opens
 * LinggenUpgradePop for it. The config row supplies the name and quality, while grade, star and
 * step are read from App.turnup by sonType. The button's red dot is bound once in initEvent and
 * worked out again whenever dataChanged runs.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { column, image, type PartsOf, skin } from "@/engine";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, qualityColor, rowPlate, smallPrimaryButton } from "@/widgets/theme";
import { ROOT_EVENTS, turnupChecks } from "../../redPoints";
import { LAST_STEP } from "../../rules/roots";
import { rootIcon } from "../../turnupArt";
import { LinggenUpgradePop } from "./LinggenUpgradePop";

const ICON = 84;

const lingGenItemSkin = skin("LingGenItem", () => {
  const icon = image({ width: ICON, height: ICON });
  const nameLab = heading();
  const stateLab = caption();
  const stepBar = percentBar({ tone: "jade", width: 210, height: 14 });
  const openBtn = smallPrimaryButton("linggen_open");
  return {
    root: rowPlate(icon, column({ flex: 1, gap: 6, align: "start" }, nameLab, stateLab, stepBar), openBtn),
    parts: { icon, nameLab, stateLab, stepBar, openBtn },
  };
});

/** A spirit root, and the way to its growth. */
export class LingGenItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof lingGenItemSkin>> {
  /**
   * Unset until initEvent has bound the dot, so dataChanged calls it optionally and works in
   * either order.
   */
  private refreshDot: (() => void) | undefined;

  constructor() {
    super(lingGenItemSkin);
  }

  protected override initEvent(): void {
    const { openBtn } = this.parts;
    // The root is read at the moment of the tap, so a renderer that has been given another row
    // opens the right one. Without data, nothing opens.
    this.onTap(openBtn, () => this.data && App.ui.popup(UIConst.TURNUP, LinggenUpgradePop, null, this.data.sonType));
    this.refreshDot = bindRedPoint(openBtn, () => this.hasDot(), ROOT_EVENTS);
    this.refreshOn(["LINGGEN_INFO"]);
  }

  protected override dataChanged({ sonType, name = "", qua = 0 }: UpgradeTemp): void {
    const { icon, nameLab, stateLab, stepBar } = this.parts;
    const { grade, star, step } = App.turnup.getRoot(sonType);
    // Grade 0 stands for a root that still sleeps: the icon is drawn at half strength and the
    // state text below switches on the same test.
    icon.set({ source: rootIcon(sonType), alpha: grade ? 1 : 0.5 });
    nameLab.set({ text: name, textColor: qualityColor(qua) });
    stateLab.text = grade
      ? Language.getString("linggen_state", StringUtil.getNumString(star), grade)
      : Language.getString("linggen_asleep");
    stepBar.value = inPercent(step, LAST_STEP);
    // The dot depends on this.data, and a change of row is not one of ROOT_EVENTS, so it has to be
    // asked for here or it would still speak of the previous root.
    this.refreshDot?.();
  }

  private hasDot(): boolean {
    const root = this.data?.sonType;
    // Compared with undefined rather than tested for truth, so that a root numbered 0 would still
    // be checked. Either a possible step or a possible break-through lights the dot.
    return root !== undefined && (turnupChecks.checkLinggenUpgradeRP(root) || turnupChecks.checkLinggenBreakRP(root));
  }
}
