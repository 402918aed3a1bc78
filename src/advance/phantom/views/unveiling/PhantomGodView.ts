/*
 * Lists the powers of the main skill type and offers a button onward while some are still sealed.
 * initData ties the button and the unveiling events, then draws for the first time; updateView
 * rebuilds the list and sets the button and its red point.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, FILL, group, image, list, type PartsOf, scroller, skin } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { footer, page, primaryButton, spacing } from "@/widgets/theme";
import { UNVEIL_EVENTS } from "../../phantomEvents";
import { PhantomType } from "../../protocol";
import { phantomChecks } from "../../redPoints";
import { DemonRow } from "./DemonRow";

const godSkin = skin("PhantomGodView", () => {
  const bgImg = image({ ...COVER, source: sceneryName("phantom_demon") });
  const demonList = list({ renderer: DemonRow, gap: spacing.sm });
  const gotoBtn = primaryButton("phantom_go_demon");
  return {
    root: group(FILL, bgImg, page({ gap: spacing.sm }, scroller({ flex: 1 }, demonList), footer(gotoBtn))),
    parts: { demonList, gotoBtn },
  };
});

/** All the powers in chains, with what each one gives. */
export class PhantomGodView extends BaseUI<PartsOf<typeof godSkin>> {
  constructor() {
    super("PhantomGodView", godSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.gotoBtn, openNext);
    this.refreshOn(UNVEIL_EVENTS, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { demonList, gotoBtn } = this.parts;
    const powers = rowsOf(PhantomType.mainSkill);
    // The item carries only the config row; DemonRow looks up for itself whether the power is
    // free.
    demonList.items = powers.map((row: UpgradeTemp) => ({ row }));
    // With 9 of 10 powers freed the button shows; with all 10 it is hidden.
    gotoBtn.visible = App.phd.god.freedRows().length < powers.length;
    showRedPoint(gotoBtn, phantomChecks.checkPhantomGodRp());
  }
}

/** The gods space waits until all demons are free. */
function openNext(): void {
  // Asked at the tap, so the target fits that moment: a next row leads to the demon, none to the
  // gods space.
  if (App.phd.god.getNextTemp()) SwitchHelps.openPhantomDemon();
  else SwitchHelps.openPhantomGodsSpace();
}
