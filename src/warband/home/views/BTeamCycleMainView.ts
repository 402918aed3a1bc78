/*
 * Shows one of two pages inside a single host group, depending on whether the season switch is
 * open. The choice is made when the view is set up and again at each 24-hour update, so a page
 * left open changes over by itself.
 */
import { QVEvent } from "@/core/events/QVEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { BandSwitch } from "../../model/rules";
import { BattleTeamMainView } from "./BattleTeamMainView";
import { BTeamCyclePreView } from "./BTeamCyclePreView";

const cycleSkin = skin("BTeamCycleMainView", () => {
  const host = group(FILL);
  return { root: host, parts: { host } };
});

/** The band's page; until the first season begins, what it will bring. */
export class BTeamCycleMainView extends BaseUI<PartsOf<typeof cycleSkin>> {
  private preview: BTeamCyclePreView | undefined;
  private main: BattleTeamMainView | undefined;

  constructor() {
    super("BTeamCycleMainView", cycleSkin);
  }

  protected override initData(): void {
    this.refreshOn([QVEvent.UPDATE_HOUR24], this.decide);
    this.decide();
  }

  private decide(): void {
    const { host } = this.parts;
    const isOpen = SwitchHelps.isopen(BandSwitch.Season, false);
    if (isOpen) {
      this.preview?.dispose();
      this.preview = undefined;
      this.main ??= host.addChild(new BattleTeamMainView().set(FILL));
    } else {
      // The preview is disposed when the season opens and built anew if needed, whereas the main
      // page, once built, is kept and only hidden.
      this.preview ??= host.addChild(new BTeamCyclePreView().set(FILL));
    }
    if (this.main) this.main.visible = isOpen;
  }
}
